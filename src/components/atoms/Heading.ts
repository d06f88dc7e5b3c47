/*
 * Renders a heading whose level picks both tag and size: level 3 gives an h3 with 48px text on
 * lines of 48 + 48 / 3.6 = 61.33px. A missing level counts as 1.
 */
import { type ColorProps, colorsMixin, type FontProps, fontsMixin } from '../mixins';
import { styled } from '../styled';

/** In pixels, by level. */
const SIZES = { 1: 95.7, 2: 60, 3: 48, 4: 34, 5: 24, 6: 20 } as const;

type HeadingProps = ColorProps & FontProps & { readonly level?: keyof typeof SIZES };

export const Heading = styled.h1.attrs<HeadingProps>(({ level = 1, color = 'ink' }) => ({
  as: `h${level}`,
  color,
}))`
  ${fontsMixin}
  ${colorsMixin}
  margin: 16px 0 8px;
  font-size: ${({ level = 1 }) => SIZES[level]}px;
  line-height: ${({ level = 1 }) => SIZES[level] + SIZES[level] / 3.6}px;
  letter-spacing: 0.25px;
`;
