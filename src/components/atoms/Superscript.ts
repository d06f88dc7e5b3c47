/*
 * Styles raised text; its size follows the font mixin, so it wins over one set there.
 */
import { type ColorProps, colorsMixin, type FontProps, fontsMixin, getFromTheme } from '../mixins';
import { styled } from '../styled';

export const Superscript = styled.sup<ColorProps & FontProps>`
  ${fontsMixin}
  ${colorsMixin}
  font-size: ${getFromTheme('fonts.sizeBase')};
  vertical-align: super;
`;
