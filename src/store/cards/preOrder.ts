import { call, type SagaGenerator } from 'typed-redux-saga';
import { getPreOrderCardInfo } from '~/api/cards';
import { ETHEREUM } from '~/lib/asset';
import { answer } from '../shared/answer';
import { forThisWallet } from '../wallets/forThisWallet';
import { requireAddress } from '../wallets/requireAddress';
import { getPreOrderCardInfoFailure, getPreOrderCardInfoSuccess } from './actions';
import { readPreOrderCard } from './records';

/** What the card service knows of the user now. */
export const fetchPreOrderCard = forThisWallet(function* () {
  const address = yield* requireAddress(ETHEREUM);
  return getPreOrderCardInfoSuccess(readPreOrderCard(yield* call(getPreOrderCardInfo, address)));
});

/** The same when nobody has asked for it. */
export const refreshPreOrderCard = (): SagaGenerator<void> =>
  answer(getPreOrderCardInfoFailure, fetchPreOrderCard)({ type: '' });
