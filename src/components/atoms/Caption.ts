/*
 * Draws small text without margins; `disabled` replaces even a colour that the caller gave,
 * because the choice is made before `colorsMixin` reads it.
 */
import { type ColorProps, colorsMixin, type FontProps, fontsMixin } from '../mixins';
import { styled } from '../styled';

type CaptionProps = ColorProps & FontProps & { readonly disabled?: boolean };

export const Caption = styled.p.attrs<CaptionProps>(
  ({ color = 'ink700', fontSize = 'sizeSmall', disabled }) => ({
    color: disabled ? 'secondary900' : color,
    fontSize,
  }),
)`
  ${fontsMixin}
  ${colorsMixin}
  margin: 0;
  line-height: 1.5;
  letter-spacing: 0.4px;
`;
