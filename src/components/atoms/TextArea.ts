import { type FontProps, fontsMixin } from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';

/** Takes words as they are typed: the keyboard neither completes nor corrects them. */
export const TextArea = styled.textarea.attrs({
  autoComplete: 'off',
  autoCorrect: 'off',
  autoCapitalize: 'off',
  spellCheck: 'false',
})<FontProps>`
  ${fontsMixin}
  display: block;
  width: 100%;
  padding: 12px;
  border: 1px solid ${colors.ink300};
  border-radius: 4px;
  outline: none;
  line-height: 1.5;
  word-wrap: break-word;
  resize: none;
  &:focus {
    border-color: ${colors.primary};
    box-shadow: inset 0 0 0 1px ${colors.primary};
  }
  &[aria-invalid='true'] {
    border-color: ${colors.danger};
    box-shadow: none;
  }
`;
