/*
 * Runs a card purchase on request and, from APP_READY on, brings the store what the backend's
 * `payments` collection says. The loop follows one internal identity at a time. When another
 * identity takes its place, the race ends, and the next round selects the new one and follows
 * that.
 */
import { call, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { APP_READY, reset } from '../core/actions';
import { answerAll } from '../shared/answer';
import { documentsOf, follow } from '../shared/follow';
import type { Services } from '../shared/services';
import { takeLatest } from '../shared/supervisor';
import { SET_INTERNAL_IDENTITY, WALLET_REPLACED } from '../wallets/actions';
import { forThisWallet } from '../wallets/forThisWallet';
import { getInternalIdentity } from '../wallets/selectors';
import { PAYMENT_REQUEST, paymentsUpdate, requestPaymentFailure } from './actions';
import { pay } from './pay';
import { readPayments } from './payment';

/** Buys crypto by card, and learns from the backend what becomes of the payments. */
export default function* fiatPurchase({ hostedBackend }: Services): SagaGenerator<void> {
  yield* takeLatest(PAYMENT_REQUEST, answerAll(requestPaymentFailure, forThisWallet(pay)));
  yield* takeLatest(APP_READY, function* followPayments() {
    try {
      while (true) {
        const identity = yield* select(getInternalIdentity);
        // Nothing waits yet: this begins only when `changed` is yielded below, in the race or
        // alone.
        const changed = call(waitForOtherIdentity, identity);
        // The race cancels the side that loses, so payments of the former identity are no longer
        // followed. Without an identity there is nothing to ask for, only the wait.
        if (identity) yield* race({ following: call(followPaymentsOf, hostedBackend, identity), changed });
        else yield* changed;
      }
    } catch (error) {
      // The `try` is around the whole loop, so an error that gets here ends the following and not
      // just one round.
      console.warn('Payments Listener Error', error);
    }
  });
}

const followPaymentsOf = (hostedBackend: Services['hostedBackend'], identity: string) =>
  follow(hostedBackend.collection('payments').where('userId', '==', identity), (payments) =>
    paymentsUpdate(readPayments(documentsOf(payments).map(([, fields]) => fields))),
  );

/** A new wallet has none at first; each purchase notes the same one again. */
function* waitForOtherIdentity(known: string): SagaGenerator<void> {
  // Compares before the first `take`, so it returns at once if the identity is already another.
  while ((yield* select(getInternalIdentity)) === known)
    yield* take([SET_INTERNAL_IDENTITY, WALLET_REPLACED, reset.type]);
}
