import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { type NotificationSettings, setSettings } from '~/api/notifications';
import { addTag, getUserId, listTags, removeTag } from '~/api/push';
import { ETHEREUM } from '~/lib/asset';
import { lookUp } from '~/lib/ownKey';
import type { PushTags } from '~/native/bridge';
import { vault } from '~/wallet/vault';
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
  // The address of a wallet that is made meanwhile must not be forgotten with the former one.
  yield* takeLatest([APP_READY, INIT_WALLET_SUCCESS], function* ({ type }) {
    if (type === INIT_WALLET_SUCCESS) yield* call(tagAddress);
    else if (!vault.isInitialized()) yield* call(forgetAddress);
    yield* call(tagOfferings);
  });
  yield* takeLatest(APP_READY, tagAirdrop);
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

/** Without a wallet, nobody here is to hear of the payments of one that was deleted, also if that was without a network. */
const forgetAddress = quietly(function* () {
  const { address } = yield* call(listTags);
  if (typeof address !== 'string' || !address) return;
  yield* call(changeSettings, { address, incomingTransactions: false, outgoingTransactions: false });
  // It goes last: it is all that is still known of the address.
  yield* call(removeTag, 'address');
});

const setEthereumNotifications = quietly(function* () {
  const { incomingTransactions, outgoingTransactions } = yield* select(getEthereumNotifications);
  yield* call(changeTags, { incomingTransactions, outgoingTransactions });
  const address = yield* select(getAddress(ETHEREUM));
  yield* call(changeSettings, { address, incomingTransactions, outgoingTransactions });
});

/** Only phones have an id there. */
function* changeSettings(settings: Omit<NotificationSettings, 'playerId'>): SagaGenerator<void> {
  const playerId = yield* call(getUserId);
  if (playerId) yield* call(setSettings, { playerId, ...settings });
}

/** Sends only what the service does not know yet. */
function* changeTags(tags: PushTags): SagaGenerator<void> {
  const known = yield* call(listTags);
  for (const [name, value] of Object.entries(tags)) {
    if (lookUp(known, name) !== value) yield* call(addTag, name, value);
  }
}
