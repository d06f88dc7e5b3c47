/*
 * Reads the send form out of the store for the pages and sagas that need it. The selectors common
 * to such forms are bound here to this form's key, and the others build on them, filling in
 * defaults for fields that the user has not touched. Nothing is computed anew about errors: they
 * are as the reducer last left them.
 */
import type { Asset, Blockchain } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import type { FeePriority } from '~/lib/feePriority';
import { DEFAULT_GAS, DEFAULT_GAS_PRICE, DEFAULT_PRIORITY } from '~/wallet/sendForm';
import type { MaxAmount } from '../pageForm/form';
import { selectState, sharedSelectors } from '../pageForm/selectors';
import type { PriorityInputType } from './actions';
import { type NewTransactionState, STATE_KEY } from './reducer';

type Messages = readonly string[] | undefined;

const select = selectState<typeof STATE_KEY, NewTransactionState>(STATE_KEY);
/**
 * Asks only for the part of the store that holds the form, so a caller can pass a small object
 * with that path alone.
 */
type Store = Parameters<typeof select>[0];

export const {
  formErrors,
  formValues,
  touched,
  amountFieldErrors,
  amountFieldValue,
  transactionSummary,
  validated,
  isValid,
} = sharedSelectors<typeof STATE_KEY, NewTransactionState>(STATE_KEY);

/** As it is stored, in base units. */
export const maxAmount = (state: Store): MaxAmount | undefined => select(state).maxAmount;

/**
 * Fields such as data, gas limit and priority are absent from the initial state, hence the
 * optional access here and below.
 */
export const addressFieldValue = (state: Store): string | undefined => formValues(state).address?.value;
export const dataFieldValue = (state: Store): string | undefined => formValues(state).data?.value;
/**
 * Only a missing value gives way to the default. A limit of 0 is kept as it was entered.
 */
export const gasLimitFieldValue = (state: Store): number => formValues(state).gasLimit?.value ?? DEFAULT_GAS;
export const gasPriceFieldValue = (state: Store): BigNumber | null =>
  formValues(state).gasPrice?.value ?? DEFAULT_GAS_PRICE;
export const priorityFieldValue = (state: Store): FeePriority =>
  formValues(state).priority?.value ?? DEFAULT_PRIORITY;
export const priorityInputType = (state: Store): PriorityInputType => select(state).priorityInputType;

export const addressFieldErrors = (state: Store): Messages => formErrors(state).address;
export const gasPriceFieldErrors = (state: Store): Messages => formErrors(state).gasPrice;
export const dataFieldErrors = (state: Store): Messages => formErrors(state).data;

export const sendingEntireBalance = (state: Store): true | undefined => select(state).sendingEntireBalance;
/**
 * The reducer deletes the mark instead of setting it to false, so its absence is read as false.
 */
export const fundExceeded = (state: Store): boolean => select(state).fundExceeded ?? false;

/** The form has been checked and holds no error. */
export const readyToSend = (state: Store): boolean =>
  validated(state) && Object.keys(formErrors(state)).length === 0;

export const getAsset = (state: Store): Asset | undefined => select(state).asset;
/**
 * Gives an empty string while no asset has been chosen.
 */
export const blockchain = (state: Store): Blockchain | '' => getAsset(state)?.blockchain ?? '';
