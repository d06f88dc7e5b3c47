/*
 * Keeps the card payments in a table by payment id. A successful purchase adds or replaces one
 * entry, an update from the backend replaces the whole table, and a reset or another wallet
 * empties it. Stored state goes through `readPayments` before it is taken back, so one unreadable
 * payment is dropped and the rest stay.
 */
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { WALLET_REPLACED } from '../wallets/actions';
import { PAYMENT_SUCCESS, PAYMENTS_UPDATE, type paymentsUpdate, type requestPaymentSuccess } from './actions';
import { type Payment, readPayments } from './payment';

export const STATE_KEY = 'fiatPurchase';

export type FiatPurchaseState = { readonly byId: Readonly<Record<string, Payment>> };
export const INITIAL_STATE: FiatPurchaseState = { byId: {} };

export default buildReducerForActions(INITIAL_STATE, {
  [PAYMENT_SUCCESS]: (state, { payload }: ReturnType<typeof requestPaymentSuccess>) =>
    payload.unopenedPage
      ? state
      : { ...state, byId: { ...state.byId, [payload.data.paymentId]: payload.data } },
  // The update must bring the full list: a payment that it leaves out goes from the table, even
  // one that PAYMENT_SUCCESS has just added.
  [PAYMENTS_UPDATE]: (state, { payload }: ReturnType<typeof paymentsUpdate>) => ({
    ...state,
    byId: toTable(payload.payments),
  }),
  // Earlier versions stored what they were sent, and one bad payment would break its asset's page at every start.
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, ({ byId = {}, ...others }) => ({
    ...others,
    byId: toTable(readPayments(Object.values(byId))),
  })),
  [reset.type]: () => INITIAL_STATE,
  [WALLET_REPLACED]: () => INITIAL_STATE,
});

/**
 * Of two payments with the same id the later one wins.
 */
const toTable = (payments: readonly Payment[]): FiatPurchaseState['byId'] =>
  Object.fromEntries(payments.map((payment) => [payment.paymentId, payment]));
