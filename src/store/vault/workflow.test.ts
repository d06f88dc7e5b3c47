/*
 * Drives the vault workflow with a real store and the real key store, and looks both at the
 * actions that pass and at what the key store then accepts. One store and one key store serve all
 * the tests, so each starts from the wallet and password that the one before left behind. Only the
 * list of recorded actions is emptied in between. Dispatching a request gives a promise that
 * settles with the workflow's answer.
 */
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import * as secureStorage from '~/native/secureStorage';
import { vault } from '~/wallet/vault';
import { onPhone } from '../../../sandbox/devices/inNode';
import { rehydrate } from '../core/actions';
import { SET_REMEMBER_PASSWORD, setRememberPasswordPreference } from '../preferences/actions';
import preferencesReducer from '../preferences/reducer';
import preferences from '../preferences/workflow';
import type { Action } from '../shared/actions';
import { combine } from '../shared/combine';
import { pendingResults } from '../thunk/middleware';
import { changeVaultPassword, clearVault, createVault, restoreVault, vaultBackupDone } from './actions';
import vaultReducer from './reducer';
import { isBackedUp, isInitialized } from './selectors';
import workflow from './workflow';

const MNEMONIC = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
const IDENTITY = 'b8a3c597c8d52c4b77d3d9a194bd4c6f38ed74ad';

const told: Action[] = [];
const workflows = createSagaMiddleware();
/**
 * Stands after the saga middleware, which passes an action on before its sagas react to it. A
 * request is therefore recorded ahead of the actions that it causes.
 */
const note = () => (next: (action: unknown) => unknown) => (action: unknown) => {
  told.push(action as Action);
  return next(action);
};
const store = createStore(
  combine({ vault: vaultReducer, preferences: preferencesReducer }),
  applyMiddleware(pendingResults, workflows, note),
);
const dispatch = store.dispatch as (action: Action) => unknown;
const flags = () => [isInitialized, isBackedUp].map((read) => read(store.getState()));
const types = () => told.map(({ type }) => type);

beforeAll(async () => {
  await onPhone();
  workflows.run(workflow);
});
beforeEach(() => {
  told.length = 0;
});

test('a restored wallet starts at once and counts as backed up', async () => {
  // The space at the end is enough to make the mnemonic invalid. Making the key store is the first
  // step, so its failure leaves the flags and the former wallet's data untouched.
  await expect(dispatch(restoreVault('first', `${MNEMONIC} `))).rejects.toThrow('KeyStore: Invalid mnemonic');
  expect([vault.isInitialized(), ...flags()]).toEqual([false, false, false]);
  told.length = 0;
  await dispatch(restoreVault('first', MNEMONIC));
  // The start is requested but not awaited: no wallet workflow runs here to answer it, and the
  // restore succeeds all the same.
  expect(types()).toEqual([
    'VAULT/RESTORE_VAULT_REQUEST',
    'WALLETS/WALLET_REPLACED',
    'WALLETS/INIT_WALLET_REQUEST',
    'WALLETS/SET_INTERNAL_IDENTITY',
    'VAULT/RESTORE_VAULT_SUCCESS',
  ]);
  expect(told[3]!.payload).toEqual({ internalIdentity: IDENTITY });
  expect(flags()).toEqual([true, true]);
});

test('a changed password opens the same wallet, which signs as before', async () => {
  const wrong = dispatch(changeVaultPassword('second', 'third'));
  await expect(wrong).rejects.toMatchObject({ name: 'InvalidPasswordError' });
  // Asked twice, both get the outcome.
  await Promise.all([1, 2].map(() => dispatch(changeVaultPassword('first', 'second'))));
  expect(await vault.isPasswordValid('first')).toBe(false);
  expect(await vault.getMnemonicBackup('second')).toBe(MNEMONIC);
  expect(vault.getKeystore().getAddresses()).toEqual(['330e82db418980628b1a6035dcdf81a6952e9e39']);
  // The keys stay the same, so nothing that slices hold for this wallet may be dropped.
  expect(types()).not.toContain('WALLETS/WALLET_REPLACED');
});

test('a new wallet has words in the language of the device, and no backup yet', async () => {
  await dispatch(createVault('first', 'ja-JP'));
  // Unlike after a restore, no start is requested; that is left to the screen.
  expect(types()).toEqual([
    'VAULT/CREATE_VAULT_REQUEST',
    'WALLETS/WALLET_REPLACED',
    'WALLETS/SET_INTERNAL_IDENTITY',
    'VAULT/CREATE_VAULT_SUCCESS',
  ]);
  // Japanese words are joined by the ideographic space U+3000, and marks are allowed for because
  // decomposed kana carry their voicing signs separately.
  expect(await vault.getMnemonicBackup('first')).toMatch(/^(\p{Script=Hiragana}|\p{M}|\u3000)+$/u);
  expect(flags()).toEqual([true, false]);
  dispatch(vaultBackupDone());
  dispatch(clearVault());
  // Clearing lowers only the first flag; the backup flag keeps its value until the empty stored
  // state below resets both.
  expect(flags()).toEqual([false, true]);
  dispatch(rehydrate({}, '1.0.0'));
  expect(flags()).toEqual([false, false]);
});

test('the password that the device remembers is the one that opens the wallet', async () => {
  workflows.run(preferences);
  const remembered = () => secureStorage.get(secureStorage.PASSWORD, '');
  await dispatch(createVault('unasked', 'en-US'));
  dispatch(setRememberPasswordPreference({ enable: true, password: 'unasked' }));
  await vi.waitFor(async () => expect(await remembered()).toBe('unasked'));
  // The order matters: the change needs "unasked" to be in force, and the last request leaves
  // "created" for the change at the end.
  for (const [request, password] of [
    [changeVaultPassword('unasked', 'changed'), 'changed'],
    [restoreVault('restored', MNEMONIC), 'restored'],
    [createVault('created', 'en-US'), 'created'],
  ] as const) {
    await dispatch(request);
    await vi.waitFor(async () => expect(await remembered()).toBe(password));
  }
  dispatch(setRememberPasswordPreference({ enable: false }));
  await vi.waitFor(async () => expect(await remembered()).toBe(''));
  await dispatch(changeVaultPassword('created', 'private'));
  // Two come from the test itself and one from each of the three requests in the loop. The first
  // creation and the last change add none, because the preference is off at those moments.
  expect(told.filter(({ type }) => type === SET_REMEMBER_PASSWORD)).toHaveLength(5);
});
