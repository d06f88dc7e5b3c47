import { type FontProps, fontsMixin } from '../mixins';
import { styled } from '../styled';

/** Takes words as they are typed: the keyboard neither completes nor corrects them. */
export const TextArea = styled.textarea.attrs({
  autoComplete: 'off',
  autoCorrect: 'off',
  autoCapitalize: 'off',
  spellCheck: 'false',
})<FontProps>`
  ${fontsMixin}
  width: 100%;
  word-wrap: break-word;
  outline: none;
`;
