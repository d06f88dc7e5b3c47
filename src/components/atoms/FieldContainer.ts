/*
 * Lays out the box around a single-line control as a row, over the column that Flex gives by
 * default. These styles follow those of Flex, so they also win over its direction, alignItems and
 * alignContent props. The disabled styles here only dim the box and change its cursor and text
 * selection.
 */
import { bgHoverColor, DEFAULT_PADDING, errorAnimation, type FieldState, textColor } from '../fieldMixins';
import { type FontProps, fontsMixin, ternary, ternaryFromTheme } from '../mixins';
import { styled } from '../styled';
import { Flex } from './Flex';

type FieldContainerProps = FontProps & FieldState & { readonly disabled?: boolean };

/** The box of a single-line field, the part that the user taps. */
export const FieldContainer = styled(Flex)<FieldContainerProps>`
  ${fontsMixin}
  line-height: 1;
  ${textColor}
  border-bottom: 1px solid ${ternaryFromTheme('hasErrors', 'colors.danger', 'colors.ink400')};
  border-radius: 4px 4px 0 0;
  flex-direction: row;
  align-content: center;
  align-items: center;
  padding: ${DEFAULT_PADDING};
  outline: none;
  ${bgHoverColor}
  opacity: ${ternary('disabled', 0.6, 1)};
  cursor: ${ternary('disabled', 'not-allowed', 'auto')};
  user-select: ${ternary('disabled', 'none', 'auto')};
  ${errorAnimation}
`;
