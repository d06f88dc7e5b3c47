/*
 * Lists the bundles on sale and buys one for the trading wallet, paid from the personal Ethereum
 * address. Both generators return their success action instead of dispatching it, and report
 * failure by throwing, so whoever runs them has to turn either outcome into an action. A purchase
 * takes the seller's contract from the store, where an earlier bundle list has put it.
 */
import { call, select } from 'typed-redux-saga';
import { fetchBundles as fetchBundleList, fetchQuickQirPurchaseAddress } from '~/api/exchange';
import { ETHEREUM } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { messageOf } from '~/lib/namedError';
import { INSUFFICIENT_FUNDS, WRONG_PASSWORD } from '~/wallet/errorCodes';
import { buyForTradingWallet } from '~/wallet/quickQirPurchase';
import { prepareAffordable } from '../payments/prepareToSend';
import { signAndSend } from '../payments/signAndSend';
import { inTime } from '../shared/inTime';
import { requirePassword } from '../vault/requirePassword';
import { getAddress } from '../wallets/selectors';
import { fetchBundlesSuccess, type quickQirPurchaseRequest, quickQirPurchaseSuccess } from './actions';
import { getBundleSeller } from './selectors';

/** Whoever buys waits for it. */
export const fetchBundles = () =>
  inTime(function* () {
    const bundles = yield* call(fetchBundleList);
    const contract = yield* call(fetchQuickQirPurchaseAddress);
    // An empty list passes, since only a missing one is falsy, but a missing or empty address does
    // not. Bundles are thus not stored without the contract that is paid for them.
    if (!bundles.data?.results || !contract.data?.address) throw new Error('Nobody sells bundles of QIR.');
    return fetchBundlesSuccess(bundles.data.results, contract.data.address);
  });

/** Buys a bundle. Two of its errors have dialogs of their own; of all others the message is told. */
export function* quickQirPurchase({ payload }: ReturnType<typeof quickQirPurchaseRequest>) {
  const { ethAmount, password, gasPrice } = payload;
  try {
    const passwordKey = yield* requirePassword(password);
    const personalWallet = yield* select(getAddress(ETHEREUM));
    const contract = yield* select(getBundleSeller);
    const purchase = buyForTradingWallet(contract, personalWallet, toBigNumber(ethAmount));
    const { txParams } = yield* prepareAffordable({ ...purchase, extra: { agreedGasPrice: gasPrice } });
    yield* signAndSend(txParams, passwordKey);
    return quickQirPurchaseSuccess();
  } catch (error) {
    const message = messageOf(error);
    // The two known cases throw the error object itself; every other case throws a bare string, so
    // a catcher must not count on an Error.
    throw message === WRONG_PASSWORD || message === INSUFFICIENT_FUNDS ? error : message;
  }
}
