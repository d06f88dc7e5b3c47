/*
 * Renders text in one of two sizes, as a paragraph or, to keep its spacing, as a pre whose long
 * lines still wrap.
 */
import { css } from 'styled-components';
import { type ColorProps, colorsMixin, type FontProps, fontsMixin, getFromTheme } from '../mixins';
import { styled } from '../styled';

type SubtitleProps = ColorProps &
  FontProps & {
    readonly level?: 1 | 2;
    /** Keeps line breaks and runs of spaces. */
    readonly preformatted?: boolean;
  };

/**
 * The two styles are constants declared further down, so they must be read inside a function,
 * which runs at render; used directly, they would throw on load. Any level but 2, also a missing
 * one, gets the large style.
 */
export const Subtitle = styled.p.attrs<SubtitleProps>(({ color = 'ink700', preformatted }) => ({
  as: preformatted ? 'pre' : 'p',
  color,
}))`
  ${fontsMixin}
  ${colorsMixin}
  ${({ level }) => (level === 2 ? small : large)}
  ${({ preformatted }) => preformatted && 'white-space: pre-wrap;'}
`;

const large = css`
  margin: 14px 0;
  font-size: ${getFromTheme('fonts.sizeBody1')};
  line-height: 1.25;
  letter-spacing: 0.00937em;
`;

const small = css`
  font-size: ${getFromTheme('fonts.sizeBody2')};
  font-weight: ${getFromTheme('fonts.weightBold')};
  line-height: 1.25;
  letter-spacing: 0.00714em;
`;
