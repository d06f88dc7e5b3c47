import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { setSettings } from '~/api/notifications';
import { addTag, getUserId, listTags } from '~/api/push';
import { ETHEREUM } from '~/lib/asset';
import { lookUp } from '~/lib/ownKey';
import type { PushTags } from '~/native/bridge';
import { APP_READY } from '../../core/actions';
import {
  SET_ETHEREUM_NOTIFICATIONS,
  SET_OFFERING_AIRDROP,
  SET_OFFERING_NOTIFICATIONS,
} from '../../preferences/actions';
import {
  getEthereumNotifications,
  isOfferingAirdropEnabled,
  isOfferingNotificationsEnabled,
} from '../../preferences/selectors';
import { takeLatest } from '../../shared/supervisor';
import { INIT_WALLET_SUCCESS } from '../../wallets/actions';
import { getAddress } from '../../wallets/selectors';

/**
 * Keeps the tags of this device, by which notifications find their receivers, in line with the user's choices and the
 * wallet.
 */
export default function* pushTagsWorkflow(): SagaGenerator<void> {
  yield* takeLatest(SET_OFFERING_NOTIFICATIONS, tagOfferings);
  yield* takeLatest(SET_OFFERING_AIRDROP, tagAirdrop);
  yield* takeLatest(INIT_WALLET_SUCCESS, function* () {
    yield* call(tagAddress);
    yield* call(tagOfferings);
  });
  yield* takeLatest(APP_READY, function* () {
    yield* call(tagOfferings);
    yield* call(tagAirdrop);
  });
  yield* takeLatest([SET_ETHEREUM_NOTIFICATIONS, INIT_WALLET_SUCCESS], setEthereumNotifications);
}

/** The next trigger tries again, and the user has nothing to do with it. */
const quietly = (step: () => SagaGenerator<void>) =>
  function* (): SagaGenerator<void> {
    try {
      yield* call(step);
    } catch (error) {
      console.error('The push service was not told', error);
    }
  };

const tagOfferings = quietly(function* () {
  yield* call(addTag, 'ico', yield* select(isOfferingNotificationsEnabled));
});

const tagAirdrop = quietly(function* () {
  yield* call(changeTags, { airdrop: yield* select(isOfferingAirdropEnabled) });
});

const tagAddress = quietly(function* () {
  const address = yield* select(getAddress(ETHEREUM));
  if (address) yield* call(changeTags, { address });
});

const setEthereumNotifications = quietly(function* () {
  const playerId = yield* call(getUserId);
  const { incomingTransactions, outgoingTransactions } = yield* select(getEthereumNotifications);
  yield* call(changeTags, { incomingTransactions, outgoingTransactions });
  // Only phones have an id there.
  if (!playerId) return;
  const address = yield* select(getAddress(ETHEREUM));
  yield* call(setSettings, { playerId, address, incomingTransactions, outgoingTransactions });
});

/** Sends only what the service does not know yet. */
function* changeTags(tags: PushTags): SagaGenerator<void> {
  const known = yield* call(listTags);
  for (const [name, value] of Object.entries(tags)) {
    if (lookUp(known, name) !== value) yield* call(addTag, name, value);
  }
}
