import { createSelector } from 'reselect';
import type { PageForm } from './form';
import { inWholeUnits } from './reducer';

type Store<Key extends string, Form> = { readonly ui: { readonly pages: { readonly [Name in Key]: Form } } };

/** The form that a page keeps under its key. */
export const selectState =
  <const Key extends string, Form extends PageForm = PageForm>(stateKey: Key) =>
  (state: Store<Key, Form>): Form =>
    state.ui.pages[stateKey];

/**
 * What every page reads of its form.
 *
 * @example
 * const { amountFieldValue, isValid } = sharedSelectors('tradingWalletDeposit');
 */
export function sharedSelectors<const Key extends string, Form extends PageForm = PageForm>(stateKey: Key) {
  const select = selectState<Key, Form>(stateKey);
  const read =
    <Value>(choose: (form: Form) => Value) =>
    (state: Store<Key, Form>): Value =>
      choose(select(state));
  return {
    formErrors: read((form) => form.formErrors),
    formValues: read((form) => form.formData.fields),
    touched: read((form) => form.formData.touched),
    /** In whole units. */
    maxAmount: createSelector([read((form) => form.maxAmount)], inWholeUnits),
    amountFieldErrors: read((form) => form.formErrors.amount),
    amountFieldValue: read((form) => form.formData.fields.amount?.value),
    transactionSummary: read((form) => form.transactionSummary ?? NO_SUMMARY),
    validated: read((form) => form.validated ?? false),
    /** The user has entered something, and nothing is wrong with it. */
    isValid: read((form) => form.formData.touched && !Object.values(form.formErrors).some(Boolean)),
  };
}

const NO_SUMMARY = {};
