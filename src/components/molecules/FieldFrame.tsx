import type { ComponentProps, MouseEvent, ReactNode } from 'react';
import { css } from 'styled-components';
import { Caption } from '../atoms/Caption';
import { FieldContainer } from '../atoms/FieldContainer';
import { Flex } from '../atoms/Flex';
import { LineRipple } from '../atoms/LineRipple';
import { Unseen } from '../atoms/Unseen';
import {
  caretColor,
  type FieldState,
  type FieldVariant,
  marginBottom,
  rippleColor,
  stateColor,
  textColor,
} from '../fieldMixins';
import { focusRing } from '../focus';
import { getFromTheme } from '../mixins';
import { styled } from '../styled';
import { FloatingLabel } from './FloatingLabel';

const Column = styled(Flex)`
  ${marginBottom}
`;

const Box = styled(FieldContainer)`
  &:focus-visible {
    ${focusRing}
  }
`;

/** The line of the text, over which the label lies. */
const Line = styled.div`
  flex: 1 1 auto;
  position: relative;
  min-width: 0;
  min-height: 24px;
  line-height: 24px;
`;

export const inputStyle = css<FieldState>`
  display: block;
  width: 100%;
  height: 24px;
  padding: 0;
  border: none;
  outline: none;
  background: none;
  font-family: ${getFromTheme('fonts.primary')};
  font-weight: ${getFromTheme('fonts.weightRegular')};
  font-size: ${getFromTheme('fonts.sizeBase')};
  ${textColor}
  ${caretColor}
`;

/** The device neither fills in what is typed, nor corrects it: names, words and addresses are the user's own. */
export const asTyped = {
  autoComplete: 'off',
  autoCorrect: 'off',
  autoCapitalize: 'off',
  spellCheck: false,
} as const;

/** What is typed into. */
export const FieldInput = styled.input<FieldState>`
  ${inputStyle}
  /* Some browsers put arrows beside a number. */
  appearance: textfield;
`;

const Underline = styled(LineRipple)<FieldState>`
  ${rippleColor}
`;

const Remark = styled(Caption)<FieldState>`
  margin: 4px 12px 0;
  overflow-wrap: anywhere;
  ${stateColor}
`;

type Own = {
  readonly label?: string;
  /** The text of the field, for which the label makes room. */
  readonly value?: string;
  readonly variant?: FieldVariant;
  readonly disabled?: boolean;
};

type FieldFrameProps = Own &
  Omit<ComponentProps<typeof Column>, 'children'> & {
    readonly hasErrors?: boolean;
    readonly isActive?: boolean;
    /** Before and after the line of the text. */
    readonly leading?: ReactNode;
    readonly trailing?: ReactNode;
    /** Below the field: a hint, or what is wrong. */
    readonly remark?: string;
    /** What is wrong, where only the colour shows it. */
    readonly unseenError?: string;
    readonly labelRise?: number;
    /** For the part that the user taps. A tap goes to the input, unless there is another click for it. */
    readonly box?: ComponentProps<typeof Box> & { readonly 'data-hook'?: string };
    /** The control. */
    readonly children: ReactNode;
  };

type Events = 'onChange' | 'onFocus' | 'onBlur';

/** What a field with an input takes. All else goes to its outermost element. */
export type FieldProps = Own &
  Pick<ComponentProps<typeof FieldInput>, 'name' | Events> &
  Omit<ComponentProps<typeof Column>, Events | 'children' | 'ref' | 'tabIndex'> & {
    /** What is wrong with the text. */
    readonly error?: string;
    /** A hint, while nothing is wrong. */
    readonly assistive?: string;
  };

/** What all fields have in common: the box with its floating label, the underline, and the remark below. */
export function FieldFrame({
  label,
  value,
  variant,
  hasErrors = false,
  isActive = false,
  disabled = false,
  leading,
  trailing,
  remark,
  unseenError,
  labelRise,
  box,
  children,
  ...others
}: FieldFrameProps) {
  const state = { variant, hasErrors, isActive };
  return (
    <Column {...others}>
      <Box {...state} disabled={disabled} onClick={focusInput} {...box}>
        {leading}
        <Line>
          <FloatingLabel {...state} label={label} value={value} rise={labelRise} />
          {children}
        </Line>
        {trailing}
      </Box>
      <Underline {...state} isActive={isActive && !disabled} />
      {remark && (
        <Remark key={String(hasErrors)} {...state} role={hasErrors ? 'alert' : undefined}>
          {remark}
        </Remark>
      )}
      {unseenError && <Unseen role="alert">{unseenError}</Unseen>}
    </Column>
  );
}

const focusInput = ({ currentTarget }: MouseEvent): void =>
  currentTarget.querySelector<HTMLElement>('input, textarea')?.focus();
