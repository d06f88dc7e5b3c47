/*
 * Wraps a `FieldFrame` whose box acts as a button instead of a text input. The address comes in as
 * `value`, is drawn as plain text and repeated in a hidden input. Nothing is stored here: a press
 * only calls `onClick`, and a new address shows once the caller passes it.
 */
import type { ComponentProps, MouseEvent } from 'react';
import { DEFAULT_PADDING } from '../fieldMixins';
import { pressWithKeys } from '../focus';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { FieldFrame } from './FieldFrame';

const Text = styled.div`
  min-height: 24px;
  color: ${colors.ink};
  overflow-wrap: anywhere;
  user-select: none;
`;

type AddressFieldProps = Omit<
  ComponentProps<typeof FieldFrame>,
  'children' | 'onClick' | 'remark' | 'box' | 'labelRise' | 'leading' | 'trailing' | 'isActive' | 'ref'
> & {
  /** Shown while `hasErrors` is true. */
  readonly error?: string;
  readonly onClick?: () => void;
  readonly 'data-hook'?: string;
};

/** Shows an address and cannot be typed into: a tap asks the caller for another one. */
export function AddressField({
  value = '',
  label = '',
  hasErrors = false,
  error = '',
  onClick,
  'data-hook': dataHook,
  ...others
}: AddressFieldProps) {
  const pressBox = (event: MouseEvent) => {
    // Keeps the click from bubbling to a handler further up, such as one the frame sets from the
    // same `onClick`, which would call it twice.
    event.stopPropagation();
    onClick?.();
  };
  // With both label and value the top padding grows to 28px; if either is empty, `DEFAULT_PADDING`
  // applies.
  return (
    <FieldFrame
      {...others}
      data-hook={dataHook}
      label={label}
      value={value}
      hasErrors={hasErrors}
      remark={hasErrors ? error : ''}
      labelRise={36}
      onClick={onClick}
      box={{
        'data-hook': dataHook,
        role: 'button',
        tabIndex: 0,
        onClick: pressBox,
        onKeyDown: pressWithKeys,
        style: { padding: label && value ? '28px 12px 8px' : DEFAULT_PADDING, cursor: 'pointer' },
      }}
    >
      <Text>{value}</Text>
      <input type="hidden" value={value} />
    </FieldFrame>
  );
}
