import { type ComponentProps, useLayoutEffect, useRef, useState } from 'react';
import { AmountField } from '~/components/molecules/AmountField';
import { BigNumber } from '~/lib/bigNumber';
import { isNumber } from '~/lib/orderTerms';

export type Rounding = (value: string | undefined, mode?: BigNumber.RoundingMode) => string;

export const calculateRoundedValue = (formatAmount: Rounding, value: string | undefined): string =>
  formatAmount(value, BigNumber.ROUND_HALF_UP);

type RoundedAmountFieldProps = Omit<
  ComponentProps<typeof AmountField>,
  'value' | 'onChange' | 'onFocus' | 'onBlur'
> & {
  readonly value: string | undefined;
  readonly formatAmount: Rounding;
  /** Takes what was typed, once the field is left. */
  readonly onUpdate: (value: string) => void;
  /** Reports all digits that were typed, and shows them rounded. */
  readonly keepOriginalValue?: boolean;
  /** Rounds only what the user has not typed. */
  readonly staysAsTyped?: boolean;
};

/** A number that is shown rounded, and left alone while the user types. */
export function RoundedAmountField({
  value,
  formatAmount,
  onUpdate,
  keepOriginalValue = true,
  staysAsTyped = false,
  ...others
}: RoundedAmountFieldProps) {
  const [typed, setTyped] = useState<string>();
  const [text, setText] = useState('');
  const lastTyped = useRef<string>(undefined);

  // What is no number yet stays as it was typed.
  const isExact = (shown: string) => !isNumber(shown) || (staysAsTyped && shown === lastTyped.current);
  const show = (shown: string | undefined) =>
    setText(shown && isExact(shown) ? shown : calculateRoundedValue(formatAmount, shown));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another value is taken over, whatever stood there.
  useLayoutEffect(() => show(value), [value]);

  const report = () => {
    if (typed === undefined) return show(value);
    setTyped(undefined);
    lastTyped.current = typed;
    show(typed);
    const isKept = keepOriginalValue || !isNumber(typed);
    onUpdate(isKept ? typed : calculateRoundedValue(formatAmount, typed));
  };
  return (
    <AmountField
      {...others}
      value={typed ?? text}
      onChange={({ target }) => setTyped(target.value)}
      // Digits typed before a zero that only stands for nothing would make ten times as much.
      onFocus={() => text === '0' && setText('')}
      onBlur={report}
    />
  );
}
