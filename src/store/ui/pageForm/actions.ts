import type { Asset } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import type { FeePriority } from '~/lib/feePriority';
import type { TxParams } from '~/lib/txParams';
import type { FieldName, Fields, FieldValues, FormErrors, MaxAmount } from './form';

/**
 * The actions of one page's form, under a namespace of its own. A page takes those that it needs, and gives them their
 * types.
 *
 * @example
 * const { change, validate } = createActions('UI/EXCHANGE/TRADING_WALLET/WITHDRAW_FUNDS');
 * export default decorateActionsWithType({ change, validate });
 */
export const createActions = <const Namespace extends string>(namespace: Namespace) => ({
  /** Back to the initial state. */
  cleanup: () => ({ type: `${namespace}/CLEAN` }) as const,
  send: (formData?: Fields) => ({ type: `${namespace}/SEND`, payload: { formData } }) as const,
  /** `isValidDOM` is false while the input holds what cannot be read. */
  change: (fieldName: FieldName, value?: FieldValues[FieldName], isValidDOM = true) =>
    ({ type: `${namespace}/FORM/CHANGE`, payload: { fieldName, value, isValidDOM } }) as const,
  togglePriorityInputType: () => ({ type: createTypes(namespace).TOGGLE_PRIORITY_INPUT_TYPE }) as const,
  validate: () => ({ type: `${namespace}/FORM/VALIDATE` }) as const,
  setMaxAmount: (amount: MaxAmount['amount'], decimals: number) =>
    ({ type: `${namespace}/SET_MAX_AMOUNT`, payload: { amount, decimals } }) as const,
  formErrors: (errors: FormErrors) => ({ type: `${namespace}/FORM/ERRORS`, payload: { errors } }) as const,
  clickEntireAmount: (
    senderBalance: BigNumber,
    sender: string,
    receiver: string,
    priority: FeePriority,
    gas?: number,
    data?: string,
  ) =>
    ({
      type: `${namespace}/CLICK_ENTIRE_AMOUNT`,
      payload: { senderBalance, sender, receiver, priority, gas, data },
    }) as const,
  clickSend: (transactionData: unknown, asset: Asset) =>
    ({ type: `${namespace}/CLICK/SEND`, payload: { transactionData, asset } }) as const,
  openTransactionSummaryDialog: (txParams: TxParams, estimatedGas: number, asset: Asset) =>
    ({ type: `${namespace}/DIALOG/OPEN`, payload: { txParams, estimatedGas, asset } }) as const,
  confirmTransactionSummaryDialog: (password: string) =>
    ({ type: `${namespace}/DIALOG/CONFIRM`, payload: { password } }) as const,
  cancelTransactionSummaryDialog: () => ({ type: `${namespace}/DIALOG/CANCEL` }) as const,
});

export const createTypes = <const Namespace extends string>(namespace: Namespace) =>
  ({ TOGGLE_PRIORITY_INPUT_TYPE: `${namespace}/FORM/TOGGLE_PRIORITY_INPUT_TYPE` }) as const;

/** A change of any page's form. */
export type Change = ReturnType<ReturnType<typeof createActions>['change']>;
