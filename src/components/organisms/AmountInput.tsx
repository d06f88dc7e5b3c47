import { type ChangeEvent, useLayoutEffect, useRef, useState } from 'react';
import { truncateDecimals } from '~/lib/amount';
import type { BigNumber } from '~/lib/bigNumber';
import { isEqual } from '~/lib/equality';
import { translate } from '~/translations';
import { AmountField } from '../molecules/AmountField';

type AmountInputProps = {
  /** The owner's amount, in whole units. */
  readonly amount?: BigNumber | null;
  /** More decimals are cut off. */
  readonly decimals: number;
  /** The field's label. */
  readonly placeholder?: string;
  readonly assetSymbol?: string;
  /** The first one is shown. */
  readonly errors?: readonly string[];
  /** Takes what each text reads as: nothing when it is no number. `isValid`: it is one, or may become one. */
  readonly onValueChange: (amount: BigNumber | undefined, isValid: boolean) => void;
  /** Comes right after each change. */
  readonly onValidate: () => void;
  readonly onFocus?: () => void;
  readonly onBlur?: () => void;
  readonly onFocusChange?: (isFocused: boolean) => void;
};

/**
 * The field for an amount, whose number the owner holds. The field holds the text, since "10." and "10.0" are on the way to
 * "10.05", and takes over only an amount that does not come from it.
 */
export function AmountInput({
  amount,
  decimals,
  placeholder = translate('shared.amount'),
  assetSymbol,
  errors = [],
  onValueChange,
  onValidate,
  onFocus = ignore,
  onBlur = ignore,
  onFocusChange = ignore,
}: AmountInputProps) {
  const [value, setValue] = useState('');
  const reported = useRef<BigNumber>(undefined);

  const report = (read?: BigNumber, isValid = true) => {
    reported.current = read;
    onValueChange(read, isValid);
    onValidate();
  };
  const type = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const text = target.value;
    setValue(text);
    if (text === '' || text === '.') report();
    // Digits are a number unless there are two points. A zero before them helps a point that was typed first.
    else if (text.split('.').length <= 2) report(truncateDecimals(`0${text}`, decimals));
    else report(undefined, false);
  };

  // Before the user sees the former text.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another amount is taken over.
  useLayoutEffect(() => {
    if (isEqual(amount ?? undefined, reported.current)) return;
    const taken = amount ? truncateDecimals(amount, decimals) : undefined;
    setValue(taken?.toFixed() ?? '');
    if (taken) report(taken);
    else reported.current = undefined;
  }, [amount]);

  return (
    <AmountField
      label={placeholder}
      unit={assetSymbol}
      value={value}
      error={errors[0]}
      onChange={type}
      onFocus={() => {
        onFocus();
        onFocusChange(true);
      }}
      onBlur={() => {
        onBlur();
        onFocusChange(false);
      }}
      data-hook="transaction-amount-input"
    />
  );
}

const ignore = (): void => {};
