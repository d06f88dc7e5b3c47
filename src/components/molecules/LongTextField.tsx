import type { ComponentProps } from 'react';
import type { FieldState } from '../fieldMixins';
import { useFieldFocus } from '../hooks/useFieldFocus';
import { styled } from '../styled';
import { asTyped, FieldFrame, type FieldProps, inputStyle } from './FieldFrame';

/** Its two children lie upon each other: the copy makes room for all lines of the text. */
const Lines = styled.div`
  display: grid;
  > * {
    grid-area: 1 / 1;
    overflow: hidden;
    letter-spacing: normal;
    line-height: 24px;
    white-space: pre-wrap;
    overflow-wrap: anywhere;
  }
`;

const Copy = styled.div<FieldState>`
  ${inputStyle}
  height: auto;
  min-height: 24px;
  visibility: hidden;
`;

const Input = styled.textarea<FieldState>`
  ${inputStyle}
  height: 100%;
  resize: none;
`;

type LongTextFieldProps = Pick<FieldProps, 'label' | 'value' | 'error' | 'ma'> &
  Pick<ComponentProps<typeof Input>, 'onChange'>;

/** A field that shows the whole of a text without blanks, as an address, on as many lines as it needs. */
export function LongTextField({ label, value, error, onChange, ...others }: LongTextFieldProps) {
  const { isActive, focusHandlers } = useFieldFocus<HTMLTextAreaElement>();
  return (
    <FieldFrame
      label={label}
      value={value}
      hasErrors={Boolean(error)}
      isActive={isActive}
      remark={error}
      {...others}
    >
      <Lines>
        <Copy aria-hidden>{value}</Copy>
        <Input
          rows={1}
          value={value}
          aria-label={label}
          aria-invalid={Boolean(error)}
          {...asTyped}
          onChange={onChange}
          {...focusHandlers}
        />
      </Lines>
    </FieldFrame>
  );
}
