/*
 * Styles a small uppercase paragraph; attrs fills in a missing colour and size before the mixins
 * read them.
 */
import { type ColorProps, colorsMixin, type FontProps, fontsMixin } from '../mixins';
import { styled } from '../styled';

export const Overline = styled.p.attrs<ColorProps & FontProps>(
  ({ color = 'ink700', fontSize = 'sizeSmall' }) => ({ color, fontSize }),
)`
  ${fontsMixin}
  ${colorsMixin}
  line-height: 1.25;
  letter-spacing: 0.1rem;
  text-transform: uppercase;
`;
