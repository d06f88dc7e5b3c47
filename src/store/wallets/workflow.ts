import { call, delay, fork, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { BLOCKCHAINS, type Blockchain, ETHEREUM } from '~/lib/asset';
import { isEqual } from '~/lib/equality';
import { getUnixTimestamp } from '~/native/clock';
import type { Initialization, PublicKey } from '~/wallet/adapter';
import {
  areSameKeys,
  belongsToKeyStore,
  generatePublicKeys,
  getAdapters,
  initAdapters,
  resetAdapters,
} from '~/wallet/adapters';
import { vault } from '~/wallet/vault';
import { answerAll } from '../shared/answer';
import { supervised, takeEvery, takeLatest, takeLeading } from '../shared/supervisor';
import { isLongPause } from '../ui/longPause';
import { startBiometricUnlock } from '../ui/unlockWallet/actions';
import {
  connectionError,
  INIT_WALLET_REQUEST,
  INIT_WALLET_SUCCESS,
  type initWallet,
  initWalletFailure,
  initWalletSuccess,
  newBlock,
  PAUSE_WALLET,
  RESET_WALLET,
  RESUME_WALLET,
  RESUME_WALLET_SUCCESS,
  resetWallet,
  resumeWalletSuccess,
  savePublicKeys,
  updateData,
  WALLET_REPLACED,
  walletReplaced,
} from './actions';
import { identify } from './identify';
import {
  getBlockchain,
  getBlockchainNonce,
  getInternalIdentity,
  getPublicKeys,
  isGenerated,
  isInitialized,
} from './selectors';

const CHECK_DELAY_MS = 10_000;

/** Opens the wallet, keeps it in step with its chains while the application is in use, and locks it afterwards. */
export default function* wallets(): SagaGenerator<void> {
  yield* takeLatest(INIT_WALLET_REQUEST, answerAll(initWalletFailure, onInitWalletRequest));
  // What is still under way for a former wallet ends with its monitors: it would write into the new one.
  yield* takeLatest([...OPENINGS, PAUSE_WALLET, RESET_WALLET, WALLET_REPLACED], function* ({ type }) {
    if (OPENINGS.includes(type)) yield* startMonitors();
  });
  yield* takeLeading(PAUSE_WALLET, onPause);
  yield* takeEvery([RESET_WALLET, WALLET_REPLACED], resetAdapters);
}

const OPENINGS: readonly string[] = [INIT_WALLET_SUCCESS, RESUME_WALLET_SUCCESS];

/** A wallet that is locked while it opens stays closed. */
function* onInitWalletRequest({ payload }: ReturnType<typeof initWallet>) {
  const { adapters } = yield* race({
    adapters: call(openWallet, payload.password),
    locked: take(RESET_WALLET),
  });
  if (!adapters) throw new Error('The wallet was locked meanwhile.');
  return initWalletSuccess(adapters);
}

function* openWallet(password?: string): SagaGenerator<readonly Initialization[]> {
  return yield* call(initAdapters, yield* findPublicKeys(password));
}

/**
 * Those that follow from what is sealed. The stored ones lie open, and whoever had the device for a moment can have changed
 * them: they count only for a finger or a face, which brings no password.
 */
function* findPublicKeys(password = ''): SagaGenerator<readonly PublicKey[]> {
  const stored = yield* select(getPublicKeys);
  const isComplete = yield* select(isGenerated);
  if (!password && isComplete && belongsToKeyStore(stored)) return stored;
  // Side by side they derive the password's key once.
  const [mnemonic, publicKeys] = yield* call(() =>
    Promise.all([vault.getMnemonicBackup(password), generatePublicKeys(password)]),
  );
  // Of the few keys that older versions stored, only the Ether address is sure to have been written as it is today.
  const telling = isComplete
    ? stored
    : stored.filter(({ name, publicKey }) => name === ETHEREUM && publicKey);
  if (!areSameKeys(telling, publicKeys)) yield* put(walletReplaced());
  if (!isEqual(stored, publicKeys)) yield* put(savePublicKeys(publicKeys));
  // It leaves with the keys, whatever took them away.
  if (!(yield* select(getInternalIdentity))) yield* identify(password, mnemonic);
  return publicKeys;
}

/** An open wallet goes on after a short pause, and is locked after a long one. It may have opened during the pause. */
function* onPause(): SagaGenerator<void> {
  const pausedAt = getUnixTimestamp();
  yield* take(RESUME_WALLET);
  if (!(yield* select(isInitialized))) return;
  if (isLongPause(pausedAt, getUnixTimestamp())) {
    yield* put(resetWallet());
    yield* put(startBiometricUnlock());
  } else yield* put(resumeWalletSuccess());
}

function* startMonitors(): SagaGenerator<void> {
  for (const blockchain of BLOCKCHAINS) yield* fork(blockchainMonitor, blockchain);
}

/** A service that takes long to answer does not hold up the next question. */
function* blockchainMonitor(blockchain: Blockchain): SagaGenerator<never> {
  while (true) {
    yield* fork(supervised(fetchLatestBlock), blockchain);
    yield* delay(CHECK_DELAY_MS);
  }
}

function* fetchLatestBlock(blockchain: Blockchain): SagaGenerator<void> {
  try {
    const adapter = getAdapters(blockchain);
    const block = yield* call(adapter.getLatestBlock);
    const { latestBlock, ...stored } = (yield* select(getBlockchain(blockchain))) ?? {};
    if (!block || !latestBlock) throw new Error(`The latest block of ${blockchain} is not known.`);
    if (block.hash !== latestBlock.hash) yield* put(newBlock(blockchain, block, latestBlock));
    const { nonce = 0, ...data } = yield* call(adapter.getData, stored);
    // A payment may have been sent since the question.
    const latestNonce = Math.max(nonce, yield* select(getBlockchainNonce(blockchain)));
    yield* put(updateData(blockchain, blockchain === ETHEREUM ? { ...data, nonce: latestNonce } : data));
  } catch {
    yield* put(connectionError(blockchain));
  }
}
