import { toBigNumber } from '~/lib/bigNumber';
import { immutableDelete } from '~/lib/path';
import type { TxParams } from '~/lib/txParams';
import { decorateActionsWithType } from '../../shared/actions';
import { buildReducerForActions } from '../../shared/reducer';
import { createActions } from '../pageForm/actions';
import { EMPTY_FIELD, type PageForm } from '../pageForm/form';
import { change, findAmountError, formErrors, setMaxAmount } from '../pageForm/reducer';
import { sharedSelectors } from '../pageForm/selectors';

/** What a prepared deposit or withdrawal will do, for the user to confirm. */
export type TransactionSummary = {
  /** The contract that is called. */
  readonly to: string;
  /** In wei. */
  readonly estimatedFee: ReturnType<typeof toBigNumber>;
  /** The call. Of a token its last word is the quantity. */
  readonly data?: string;
};

type AmountForm = PageForm & { readonly transactionSummary?: TransactionSummary };

export const INITIAL_STATE: AmountForm = {
  formData: { touched: false, fields: { amount: EMPTY_FIELD } },
  formErrors: {},
  validated: false,
};

/**
 * The form by which an amount moves into the trading wallet or out of it: its actions, its reducer and its selectors. The
 * two differ in their names alone.
 */
export function createAmountForm<const Namespace extends string, const Key extends string>(
  namespace: Namespace,
  stateKey: Key,
) {
  const actions = decorateActionsWithType(createActions(namespace));
  const { openTransactionSummaryDialog: open } = actions;

  const reducer = buildReducerForActions(INITIAL_STATE, {
    [actions.change.type]: change,
    [actions.setMaxAmount.type]: (state, { payload }: ReturnType<typeof actions.setMaxAmount>) =>
      setMaxAmount(state, payload.amount, payload.decimals),
    [actions.validate.type]: (state) => {
      const error = findAmountError(state);
      return { ...formErrors(state, error ? { amount: [error] } : {}), validated: true };
    },
    [actions.cleanup.type]: () => INITIAL_STATE,
    [open.type]: (state, { payload: { txParams, estimatedGas } }: ReturnType<typeof open>) => ({
      ...state,
      transactionSummary: summarize(txParams, estimatedGas),
    }),
    [actions.cancelTransactionSummaryDialog.type]: (state) => immutableDelete(state, 'transactionSummary'),
  });

  const selectors = sharedSelectors<Key, AmountForm>(stateKey);
  type Store = Parameters<typeof selectors.validated>[0];
  return {
    actions,
    reducer,
    selectors: {
      ...selectors,
      /** Zero can be sent too. */
      readyToSend: (state: Store): boolean =>
        selectors.validated(state) &&
        selectors.amountFieldValue(state) !== undefined &&
        !selectors.amountFieldErrors(state)?.length,
      summary: (state: Store): TransactionSummary | undefined => state.ui.pages[stateKey].transactionSummary,
    },
  };
}

const summarize = ({ to = '', gasPrice, data }: TxParams, estimatedGas: number): TransactionSummary => ({
  to,
  estimatedFee: toBigNumber(gasPrice).times(estimatedGas),
  data,
});
