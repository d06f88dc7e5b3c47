/*
 * Keeps the state of the form by which a payment is entered: the fields, the maximum, the chosen
 * asset and the errors of the last check. Errors are worked out as a whole when validate arrives,
 * and replace those that were there before. While the user sends all that there is, a new maximum
 * is also written into the amount. The form goes back to its initial state once a payment has been
 * sent or refused, or the wallet is replaced.
 */
import type { Asset } from '~/lib/asset';
import { isHex } from '~/lib/hex';
import { immutableDelete, overlay, setIfChanged } from '~/lib/path';
import { isValidAddress } from '~/wallet/address';
import { DEFAULT_PRIORITY_INPUT_TYPE } from '~/wallet/sendForm';
import {
  SEND_TRANSACTION_FAILURE as SEND_COINS_FAILURE,
  SEND_TRANSACTION_SUCCESS as SEND_COINS_SUCCESS,
} from '../../payments/actions';
import {
  insufficientFundError,
  prepareTransaction,
  SEND_TRANSACTION_SUCCESS,
  sendTransactionError,
} from '../../payments/etherActions';
import { buildReducerForActions } from '../../shared/reducer';
import { WALLET_REPLACED } from '../../wallets/actions';
import { EMPTY_FIELD, type FormErrors, type PageForm } from '../pageForm/form';
import {
  change,
  findAmountError,
  inWholeUnits,
  formErrors as setErrors,
  setMaxAmount,
} from '../pageForm/reducer';
import {
  cancelAdvancedSettings,
  change as changeField,
  cleanup,
  formErrors,
  type PriorityInputType,
  setAsset,
  setMaxAmount as setMaximum,
  setMaxTransferable,
  TYPES,
  undoMaxTransferable,
  validate,
} from './actions';

export const STATE_KEY = 'newTransaction';

export type NewTransactionState = PageForm & {
  readonly priorityInputType: PriorityInputType;
  /** What is being sent. */
  readonly asset?: Asset;
  /** The amount is all that can be sent, and follows it. */
  readonly sendingEntireBalance?: true;
  /** The Ether did not suffice for the last payment that was prepared. */
  readonly fundExceeded?: true;
};

/**
 * Both error keys are present here though undefined. As readyToSend counts keys, a form that
 * nobody has checked does not pass by that count either.
 */
export const INITIAL_STATE: NewTransactionState = {
  maxAmount: { amount: '0', decimals: 0 },
  formData: { touched: false, fields: { address: EMPTY_FIELD, amount: EMPTY_FIELD } },
  formErrors: { address: undefined, amount: undefined },
  priorityInputType: DEFAULT_PRIORITY_INPUT_TYPE,
  validated: false,
};

/**
 * Stands before the table because it is read while the table is built. A const declared further
 * down can only be used from inside an arrow, as followMaximum is.
 */
const empty = (): NewTransactionState => INITIAL_STATE;

export default buildReducerForActions(INITIAL_STATE, {
  [changeField.type]: change,
  [setMaximum.type]: (state, { payload }: ReturnType<typeof setMaximum>) =>
    followMaximum(setMaxAmount(state, payload.amount, payload.decimals)),
  // Sets the flag only. The amount itself changes with the next maximum, or by a separate change
  // action.
  [setMaxTransferable.type]: (state) => overlay(state, { sendingEntireBalance: true }),
  [undoMaxTransferable.type]: (state) => immutableDelete(state, 'sendingEntireBalance'),
  // The other fields stay as they are, so an address typed for another chain is reported as
  // invalid by the next check.
  [setAsset.type]: (state, { payload }: ReturnType<typeof setAsset>) => setIfChanged(state, 'asset', payload),
  [TYPES.TOGGLE_PRIORITY_INPUT_TYPE]: (state) =>
    overlay(state, { priorityInputType: state.priorityInputType === 'CHIPS' ? 'TEXT_INPUT' : 'CHIPS' }),
  [cancelAdvancedSettings.type]: dismissSettings,
  [validate.type]: check,
  [formErrors.type]: (state, { payload }: ReturnType<typeof formErrors>) => setErrors(state, payload.errors),
  [cleanup.type]: empty,

  // A new attempt takes away the mark of the last one, while the message about the amount is not
  // touched here.
  [prepareTransaction.type]: (state) => immutableDelete(state, 'fundExceeded'),
  // The amount gets an error as well as the mark, which keeps readyToSend false until the errors
  // are replaced.
  [insufficientFundError.type]: (state) => ({
    ...state,
    fundExceeded: true as const,
    formErrors: { ...state.formErrors, amount: ['Insufficient funds'] },
  }),
  // Whatever has been sent or refused, from whichever page.
  [SEND_TRANSACTION_SUCCESS]: empty,
  [sendTransactionError.type]: empty,
  [SEND_COINS_SUCCESS]: empty,
  [SEND_COINS_FAILURE]: empty,
  [WALLET_REPLACED]: empty,
});

/**
 * The maximum is held in base units and the field in whole ones, so 1900000000000000000 with 18
 * decimals is written as 1.9. Setting isValidDOM also clears the trace of an unreadable entry.
 */
const followMaximum = (state: NewTransactionState): NewTransactionState =>
  state.sendingEntireBalance
    ? setIfChanged(state, 'formData.fields.amount', {
        value: inWholeUnits(state.maxAmount),
        isValidDOM: true,
      })
    : state;

/** What was typed in the sheet goes, and with it what was wrong with it. */
function dismissSettings(
  state: NewTransactionState,
  { payload }: ReturnType<typeof cancelAdvancedSettings>,
): NewTransactionState {
  // What remains of the payload after the input type is taken out is treated as field names with
  // their values. A further property in that action would therefore become a field of the form.
  const { priorityInputType, ...fields } = payload;
  const restored = Object.entries(fields).reduce(
    (form, [name, value]) => setIfChanged(form, ['formData', 'fields', name], { value, isValidDOM: true }),
    overlay(state, { priorityInputType }),
  );
  // Only a form that was checked before is checked again. Otherwise dismissing the sheet would
  // bring up complaints, such as a missing address, before the user has tried to send.
  return state.validated ? check(restored) : restored;
}

/**
 * The mark is set even when errors are found: it tells that a check took place, and readyToSend
 * looks at the errors besides.
 */
function check(state: NewTransactionState): NewTransactionState {
  return overlay(setErrors(state, findErrors(state)), { validated: true });
}

/** The messages are English in every language, as those of all older forms. */
function findErrors(state: NewTransactionState): FormErrors {
  // A gas price counts only while it is typed in. With chips the entry is false and is dropped
  // below like an undefined one.
  const found = {
    address: findAddressError(state),
    amount: findAmountError(state),
    gasPrice: state.priorityInputType === 'TEXT_INPUT' && findGasPriceError(state),
    data: findDataError(state),
  };
  // Fields without a message get no key at all, since readyToSend counts keys. An amount that is
  // too high alone gives { amount: ['Insufficient funds'] }.
  return Object.fromEntries(
    Object.entries(found).flatMap(([name, message]) => (message ? [[name, [message]]] : [])),
  );
}

/**
 * Without an asset there is no chain to test against, and an address that was entered counts as
 * invalid.
 */
function findAddressError({ formData, asset }: NewTransactionState): string | undefined {
  const address = formData.fields.address?.value;
  if (!address) return 'Missing address';
  return asset && isValidAddress(asset.blockchain, address) ? undefined : 'Invalid address';
}

/**
 * An unreadable entry is looked for first: it may leave no value, and would otherwise be reported
 * as missing.
 */
function findGasPriceError({ formData }: NewTransactionState): string | undefined {
  const { value, isValidDOM = true } = formData.fields.gasPrice ?? {};
  if (!isValidDOM || value?.isZero()) return 'Invalid Gas Price';
  return value ? undefined : 'Missing Gas Price';
}

/**
 * Data is optional, so an empty or absent field passes. A bare "0x" does not.
 */
function findDataError({ formData }: NewTransactionState): string | undefined {
  const data = formData.fields.data?.value;
  return data && !isHex(data) ? 'Invalid Hex Data' : undefined;
}
