import { call, delay, fork, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { BLOCKCHAINS, type Blockchain, ETHEREUM } from '~/lib/asset';
import { isEqual } from '~/lib/equality';
import { getUnixTimestamp } from '~/native/clock';
import type { PublicKey } from '~/wallet/adapter';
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
import { supervised, takeEvery, takeLatest } from '../shared/supervisor';
import { isLongPause } from '../ui/lock';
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
} from './selectors';

const CHECK_DELAY_MS = 10_000;

/** Opens the wallet, keeps it in step with its chains while the application is in use, and locks it afterwards. */
export default function* wallets(): SagaGenerator<void> {
  yield* takeLatest(INIT_WALLET_REQUEST, answerAll(initWalletFailure, onInitWalletRequest));
  yield* takeLatest([INIT_WALLET_SUCCESS, WALLET_REPLACED], function* ({ type }) {
    // What is still under way for the former wallet ends with its run: it would write into the new one.
    if (type === INIT_WALLET_SUCCESS) yield* onInitWalletSuccess();
  });
  yield* takeEvery([RESET_WALLET, WALLET_REPLACED], resetAdapters);
}

function* onInitWalletRequest({ payload }: ReturnType<typeof initWallet>) {
  const publicKeys = yield* findPublicKeys(payload.password);
  return initWalletSuccess(yield* call(initAdapters, publicKeys));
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

/** The life of an open wallet, until it is locked or opened again. */
function* onInitWalletSuccess(): SagaGenerator<void> {
  while (true) {
    yield* race({ monitors: call(startMonitors), paused: take(PAUSE_WALLET) });
    const pausedAt = getUnixTimestamp();
    yield* take(RESUME_WALLET);
    if (isLongPause(pausedAt, getUnixTimestamp())) break;
    yield* put(resumeWalletSuccess());
  }
  yield* put(resetWallet());
  yield* put(startBiometricUnlock());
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
    // A payment may have been sent since the question: its nonce must not be used again.
    const latestNonce = Math.max(nonce, yield* select(getBlockchainNonce(blockchain)));
    yield* put(updateData(blockchain, blockchain === ETHEREUM ? { ...data, nonce: latestNonce } : data));
  } catch {
    yield* put(connectionError(blockchain));
  }
}
