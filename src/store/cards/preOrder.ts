import { call, type SagaGenerator } from 'typed-redux-saga';
import { getPreOrderCardInfo } from '~/api/cards';
import { ETHEREUM } from '~/lib/asset';
import { isPlainRecord } from '~/lib/equality';
import { answer } from '../shared/answer';
import { forThisWallet } from '../wallets/forThisWallet';
import { requireAddress } from '../wallets/requireAddress';
import { getPreOrderCardInfoFailure, getPreOrderCardInfoSuccess, type PreOrderCard } from './actions';

/** What the card service knows of the user now. */
export const fetchPreOrderCard = forThisWallet(function* () {
  const address = yield* requireAddress(ETHEREUM);
  const card = yield* call(getPreOrderCardInfo<PreOrderCard>, address);
  if (!isPlainRecord(card)) throw new Error("The card service's answer cannot be read.");
  return getPreOrderCardInfoSuccess(card);
});

/** The same when nobody has asked for it. */
export const refreshPreOrderCard = (): SagaGenerator<void> =>
  answer(getPreOrderCardInfoFailure, fetchPreOrderCard)({ type: '' });
