/*
 * Draws running text and fills in colour and margins before the mixins read them. The defaults
 * replace only `undefined`, so a margin of 0 is kept.
 */
import { type CssProps, colorsMixin, fontsMixin, getFromTheme, marginsMixin } from '../mixins';
import { styled } from '../styled';

type BodyProps = CssProps & { readonly level?: 1 | 2 };

/** A paragraph of running text; level 2 is the smaller one. */
export const Body = styled.p.attrs<BodyProps>(({ color = 'ink700', mt = 16, mb = 16 }) => ({
  color,
  mt,
  mb,
}))`
  ${fontsMixin}
  ${colorsMixin}
  ${marginsMixin}
  font-size: ${({ level }) => getFromTheme(level === 2 ? 'fonts.sizeBody2' : 'fonts.sizeBody1')};
  line-height: 1.5;
  letter-spacing: 0.01786em;
`;
