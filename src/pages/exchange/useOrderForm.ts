import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type OrderValues, setAmount, setTotal } from '~/lib/orderTerms';
import { type OrderLimits, validateOrder } from './orderRules';

/**
 * The three values of an order, any two of which fix the third. A new price keeps the amount or the total, whichever the
 * user has entered last.
 */
export function useOrderForm(initialPrice: string, limits: OrderLimits) {
  const [values, setValues] = useState<OrderValues>({
    amount: undefined,
    price: initialPrice,
    total: undefined,
  });
  const [isChecked, setIsChecked] = useState(false);
  const [isTyping, setIsTyping] = useState(false);
  const lastEdited = useRef<'amount' | 'total'>('amount');
  const errors = isChecked ? validateOrder(values, limits) : {};
  const { price } = values;

  const change = (changed: OrderValues) => {
    setValues(changed);
    setIsChecked(true);
    setIsTyping(false);
  };
  const enterAmount = (amount: string | undefined, atPrice = price) => {
    lastEdited.current = 'amount';
    change(setAmount(amount, atPrice));
  };
  const enterTotal = (total: string | undefined, atPrice = price) => {
    lastEdited.current = 'total';
    change(setTotal(total, atPrice, limits.base.decimals));
  };
  const enterPrice = (entered: string) =>
    lastEdited.current === 'amount' ? enterAmount(values.amount, entered) : enterTotal(values.total, entered);

  // What is still being typed is entered when its field is left: whoever submits waits for that.
  const [submission, setSubmission] = useState<() => void>();
  const submit = useEffectEvent((onSubmit: () => void) => {
    setIsChecked(true);
    if (Object.keys(validateOrder(values, limits)).length === 0) onSubmit();
  });
  useEffect(() => {
    if (!submission) return;
    setSubmission(undefined);
    submit(submission);
  }, [submission]);

  return {
    values,
    errors,
    /** Whoever still types may submit too: only then their entry is checked. */
    canSubmit: isTyping || (isChecked && Object.keys(errors).length === 0),
    startTyping: () => setIsTyping(true),
    enterAmount,
    enterTotal,
    enterPrice,
    submit(onSubmit: () => void) {
      (document.activeElement as HTMLElement | null)?.blur();
      setSubmission(() => onSubmit);
    },
  };
}
