/*
 * Checks the wallets slice by folding lists of actions over a state and reading the result, mostly
 * through the selectors. The first test carries one state through unlock, new block, new keys and
 * replacement, so each step relies on the one before. The others cover a stored state and a store
 * that has no such slice.
 */
import { expect, test } from 'vitest';
import { BITCOIN, ETHEREUM, LITECOIN } from '~/lib/asset';
import { rehydrate } from '../core/actions';
import type { Action } from '../shared/actions';
import {
  connectionError,
  initWalletSuccess,
  newBlock,
  savePublicKeys,
  updateData,
  updateSyncData,
  walletReplaced,
} from './actions';
import reduce, { INITIAL_BLOCKCHAIN_STATE, INITIAL_STATE } from './reducer';
import * as selectors from './selectors';

const run = (actions: readonly Action[], state = INITIAL_STATE) => actions.reduce(reduce, state);

const names = [BITCOIN, ETHEREUM, LITECOIN] as const;
const block = { id: 7, hash: '0x7', timestamp: 70 };
const generated = savePublicKeys(names.map((name) => ({ name, publicKey: `key of ${name}` })));
const initialized = initWalletSuccess(names.map((name) => ({ name, address: `address on ${name}` })));

test('a chain keeps what is known of it through unlocks, and loses it with its key', () => {
  // The connection error comes last on purpose: a new block marks the chain as online again, as
  // the step further down shows.
  const known = run([
    generated,
    initialized,
    newBlock(ETHEREUM, block, INITIAL_BLOCKCHAIN_STATE.latestBlock),
    updateData(ETHEREUM, { nonce: 3 }),
    updateSyncData(ETHEREUM, { complete: true }),
    connectionError(ETHEREUM),
  ]);
  // A second unlock brings the addresses anew and must leave block, nonce, progress and even the
  // offline mark alone.
  const again = run([initialized], known);
  expect(selectors.getBlockchain(ETHEREUM)({ wallets: again })).toEqual({
    address: 'address on ethereum',
    publicKey: 'key of ethereum',
    latestBlock: block,
    nonce: 3,
    isServerOffline: true,
    sync: { ...INITIAL_BLOCKCHAIN_STATE.sync, complete: true },
  });
  expect(selectors.getBlockchainsWithConnectionErrors({ wallets: again })).toEqual([ETHEREUM]);
  // Even a block that is already known proves that the server answers, so it clears the mark.
  const online = run([newBlock(ETHEREUM, block, block)], again);
  expect(selectors.getBlockchainsWithConnectionErrors({ wallets: online })).toEqual([]);
  // A poll that brings nothing new must not wake up the screens.
  expect(run([newBlock(ETHEREUM, block, block), updateData(ETHEREUM, { nonce: 3 })], online)).toBe(online);

  // The very same key is saved again, and still everything but the key goes.
  expect(selectors.getBlockchain(ETHEREUM)({ wallets: run([generated], again) })).toEqual({
    publicKey: 'key of ethereum',
  });
  expect(run([walletReplaced()], again)).toEqual(INITIAL_STATE);
});

test('a stored wallet comes back locked', () => {
  const wallets = run([generated, initialized]);
  expect([selectors.isInitialized({ wallets }), selectors.isGenerated({ wallets })]).toEqual([true, true]);
  // Only the flag for the unlocked wallet falls; keys and addresses survive the restart.
  expect(run([rehydrate({ wallets }, '2.0.0')])).toEqual({ ...wallets, initialized: false });
});

test('without a wallet there is little to tell', () => {
  const two = run([
    savePublicKeys([
      { name: BITCOIN, publicKey: 'a' },
      { name: ETHEREUM, publicKey: 'b' },
    ]),
  ]);
  // Keys for two of the three chains do not yet make a generated wallet.
  expect(selectors.isGenerated({ wallets: two })).toBe(false);
  const { isGenerated, isSynching, getPublicKeys, getAddress, getBlockchainNonce } = selectors;
  const told = [isGenerated, isSynching, getPublicKeys, getAddress(ETHEREUM), getBlockchainNonce(ETHEREUM)];
  // The selectors must bear a store without the slice: lists come back empty, the nonce as 0 and
  // the address as undefined.
  expect(told.map((select) => select({}))).toEqual([false, false, [], undefined, 0]);
  // The older actions of this type name no chain.
  expect(run([{ type: 'WALLETS/CONNECTION_ERROR' }])).toBe(INITIAL_STATE);
});
