import { toUnit } from '~/lib/amount';
import { BigNumber } from '~/lib/bigNumber';
import { setIfChanged } from '~/lib/path';
import type { Change } from './actions';
import type { FormErrors, MaxAmount, PageForm } from './form';

// What the reducers of the pages have in common. Unless something changes, the form stays the same object.

/** Takes over what the user has entered. */
export const change = <Form extends PageForm>(
  state: Form,
  { payload: { fieldName, value, isValidDOM } }: Change,
): Form =>
  setIfChanged(
    setIfChanged(state, ['formData', 'fields', fieldName], { value, isValidDOM }),
    ['formData', 'touched'],
    true,
  );

export const setMaxAmount = <Form extends PageForm>(
  state: Form,
  amount: MaxAmount['amount'],
  decimals: number,
): Form => setIfChanged(state, ['maxAmount'], { amount, decimals });

export const formErrors = <Form extends PageForm>(state: Form, errors: FormErrors): Form =>
  setIfChanged(state, ['formErrors'], errors);

export const INVALID_AMOUNT = 'Invalid Amount';

/** What is wrong with the amount, if anything. All that there is may be entered, and zero too. */
export function findAmountError({ formData, maxAmount }: PageForm): string | undefined {
  const { value, isValidDOM } = formData.fields.amount ?? {};
  if (!isValidDOM) return INVALID_AMOUNT;
  return value?.gt(inWholeUnits(maxAmount)) ? 'Insufficient funds' : undefined;
}

/** The most that may be entered, as the user would write it. */
export const inWholeUnits = (maxAmount: MaxAmount | undefined): BigNumber =>
  maxAmount
    ? toUnit(maxAmount.amount, maxAmount.decimals).decimalPlaces(maxAmount.decimals)
    : new BigNumber(0);
