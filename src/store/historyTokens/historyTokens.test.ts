/*
 * Drives the token history through a real store: readings and facts are dispatched as actions, and
 * the balances and transfers that result are read back with selectors. The tests cover the ids of
 * transfers, logs that cannot be read, the choice of which contracts count as tokens, and the
 * versions after which stored transfers are dropped. `startWallet` gives a fresh store on every
 * call, so the cases do not share state.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createEthTokenAsset, ETHEREUM, qirTokenAsset } from '~/lib/asset';
import type { Transaction } from '~/wallet/transaction';
import { getAssetsSuccess } from '../assets/actions';
import { appReady, rehydrate } from '../core/actions';
import { startStore } from '../forTests';
import { etherTransaction, hashOf, OTHER, OWN, TOKEN, transferLog, word } from '../history/forTests';
import { fetchOfferingSuccess } from '../offerings/actions';
import { getAssetInitialState } from '../personalBalances/reducer';
import { getBalance, getBalances } from '../personalBalances/selectors';
import { updateTransactionsSuccess } from '../readings/actions';
import { updateConfig } from '../remoteConfig/actions';
import type { Action } from '../shared/actions';
import { generateTradingWalletSuccess } from '../tradingWallets/actions';
import { updateData } from '../wallets/actions';
import reduce, { INITIAL_STATE } from './reducer';
import { allTransfers, byToken, idsForTransaction } from './selectors';
import historyTokens from './workflow';

// A log that cannot be decoded is reported with `console.error`, which some cases here provoke on
// purpose.
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * The address has to be there before any reading: `onUpdateTransactions` ignores readings while
 * the wallet has none.
 */
function startWallet() {
  const store = startStore(historyTokens);
  store.dispatch(updateData(ETHEREUM, { address: OWN }));
  return store;
}

/** What the workflow makes of these readings, one after the other. */
function read(...readings: readonly (readonly Transaction[])[]) {
  const { dispatch, read } = startWallet();
  // A new wallet may list balances already. Those behind this count are the ones that the readings
  // have added.
  const known = read(getBalances).length;
  for (const transactions of readings) dispatch(updateTransactionsSuccess(transactions, 5000, 500));
  return {
    read,
    added: read(getBalances)
      .slice(known)
      .map(({ address }) => address),
  };
}

// All six transfers share the beginning 'cccc0001', so only the position tells them apart. The
// first reading takes 00 and 01. The second brings the first transaction again, which is skipped
// as known, and its new transfers move on from 00 and 01 to 02 and 03. The third gets 04 and 05.
// The token is added to the balances just once.
test('every transfer keeps its place, though the ids leave little room', () => {
  // Their hashes begin alike, and so do the ids.
  const hashes = ['1', '2', '3'].map((ending) => hashOf(1).slice(0, -1) + ending);
  const logs = [transferLog(OWN, OTHER, 1), transferLog(OTHER, OWN, 2)];
  const [first, second, third] = hashes.map((hash) =>
    etherTransaction(1, { hash, block: 100, receipt: { logs } }),
  );
  const { read: select, added } = read([first!], [first!, second!], [third!]);
  const ids = ['cccc000100', 'cccc000101', 'cccc000102', 'cccc000103', 'cccc000104', 'cccc000105'];
  expect(Object.keys(select(allTransfers))).toEqual(ids);
  expect(select(byToken)[TOKEN]).toEqual(ids);
  expect(select(idsForTransaction(hashes[1]!))).toEqual(ids.slice(2, 4));
  expect(added).toEqual([TOKEN]);
});

// The second reading finds positions 0 to 11,999 taken. Its first transfer steps over them to
// 12,000, and `firstFree` lets each later one begin right behind the one before, so that long
// search happens once.
test('thousands of transfers of a stranger, whose ids begin alike, do not block the application', () => {
  const logs = Array.from({ length: 12_000 }, () => transferLog(OTHER, OWN, 0));
  const transactions = ['1', '2'].map((ending) =>
    etherTransaction(1, { hash: hashOf(1).slice(0, -1) + ending, block: 100, receipt: { logs } }),
  );
  expect(Object.keys(read(...transactions.map((one) => [one])).read(allTransfers))).toHaveLength(24_000);
  // Without a search for each they take far less than a second.
}, 8000);

// An expected value of undefined means that no transfer was stored. The amount that is none makes
// the decoding throw, which drops the transfers of the whole transaction; the last two cases do
// not name the wallet as sender or receiver.
test.each<[string, object, string | undefined]>([
  ['an amount with data behind it', { data: `0x${word(25)}${word(64)}${word(7)}` }, '25'],
  ['no amount', { data: '0x' }, '0'],
  ['an amount that is none', { data: '0xnothing' }, undefined],
  ['others', { topics: transferLog(OTHER, TOKEN, 1).topics }, undefined],
  ['nobody by name', { topics: transferLog(OWN, OTHER, 1).topics.slice(0, 1) }, undefined],
])('a log with %s', (_, log, value) => {
  // The fields of the case replace those of a sound log, so just one thing is odd at a time.
  const logs = [{ ...transferLog(OWN, OTHER, 25), ...log }];
  const transfers = read([etherTransaction(1, { block: 100, receipt: { logs } })]).read(allTransfers);
  expect(Object.values(transfers)[0]?.value.toFixed()).toBe(value);
});

/** A call of a contract that names the wallet in its log. */
const namingCall = (gasUsed = 50_000) => {
  // The first topic is no transfer signature and the wallet stands in the second, so only
  // `byIcoLogsTokenExtractor` can find this contract.
  const log = { address: TOKEN, topics: [`0x${word(1)}`, `0x${word(OWN)}`], data: '0x' };
  return etherTransaction(1, { block: 100, receipt: { gasUsed, logs: [log] } });
};

// The gas must exceed `MINIMAL_GAS_LIMIT`: 21,000 is still a plain payment, 21,001 a call of a
// contract.
test('a contract that names the wallet may be a token', () => {
  expect(read([namingCall(21_000)]).added).toEqual([]);
  expect(read([namingCall(21_001)]).added).toEqual([TOKEN]);
});

const listed = (...contracts: string[]) => updateConfig({ assets: { data: { contracts } } });
/**
 * In capitals, to show that listed contracts are compared in small letters.
 */
const LISTED = listed(`0x${'C'.repeat(40)}`);
const RECORD = createEthTokenAsset({ address: TOKEN, decimals: 18 });
const SALE = {
  offeringBase: { assetAddress: TOKEN, decimals: 18, name: 'Sun', symbol: 'SUN' },
  offeringQuotes: [{ rate: '1', offeringAddress: TOKEN, assetAddress: 'ether' }],
};
const TRANSFER = etherTransaction(2, { block: 99, receipt: { logs: [transferLog(OTHER, OWN, 1)] } });

// In the last three cases `LISTED` comes after the fact that speaks for the token. It names the
// contract as none and sets off the clearing of empty balances, which that fact has to withstand.
test.each<[string, boolean, ...Action[]]>([
  ['the settings list', false, LISTED],
  ['trades', false, updateConfig({ exchangeConfig: { data: { address: TOKEN } } })],
  ['takes stakes', false, updateConfig({ staking: { data: { contractAddress: TOKEN } } })],
  ['is the trading wallet', false, generateTradingWalletSuccess(0, TOKEN)],
  ['is sold', true, fetchOfferingSuccess('sun', SALE), LISTED],
  ['has a record', true, getAssetsSuccess({ [RECORD.id]: RECORD }), LISTED],
  ['has moved tokens of the wallet', true, updateTransactionsSuccess([TRANSFER], 5000, 500), LISTED],
])('a contract that %s is taken for a token: %s', (_, isToken, ...facts) => {
  // With the facts first, the contract is turned away when the reading arrives. With the reading
  // first, it is added and has to be dropped again once the facts are known.
  const reading = updateTransactionsSuccess([namingCall()], 5000, 500);
  // A restored wallet may read its history before it knows anything else.
  for (const actions of [
    [...facts, reading],
    [reading, ...facts],
  ]) {
    const { dispatch, read } = startWallet();
    for (const action of actions) dispatch(action);
    expect(read(getBalance(ETHEREUM, TOKEN)) !== undefined).toBe(isToken);
  }
});

// TOKEN is the trading wallet and holds nothing, so it goes when the application is ready. OWN is
// on no list and stays. OTHER is listed later but keeps its place, as it holds 5.
test('at its start a wallet loses the contracts of which it holds nothing', () => {
  const { dispatch, read } = startWallet();
  const balances = [TOKEN, OTHER, OWN, qirTokenAsset.address].map((address) => ({
    ...getAssetInitialState({ address, blockchain: ETHEREUM }),
    ...(address === OTHER && { total: '5' }),
  }));
  const stored = {
    personalBalances: { byAccount: { 0: balances } },
    tradingWallets: { accounts: { 0: { tradingWalletAddress: TOKEN } } },
  };
  dispatch(rehydrate(stored, '2.9.1'));
  dispatch(appReady({ previous: '2.9.1', current: '2.9.1' }));
  expect(read(getBalances)).toEqual(balances.slice(1));
  dispatch(listed(OTHER, qirTokenAsset.address));
  expect(read(getBalances)).toEqual(balances.slice(1));
});

test.each([
  ['0.5.9', '0.5.19', true],
  ['0.6.0', '2.9.1', true],
  ['0.0.0', '0.6.1', true],
  ['0.6.1', '2.9.1', false],
  ['0.10.0', '2.9.1', false],
  ['0.6.1', '0.6.0', false],
])('from version %s to %s the transfers are read anew: %s', (appVersion, current, isEmptied) => {
  // One filled index is enough to tell a kept state from an emptied one.
  const stored = { ...INITIAL_STATE, byToken: { [TOKEN]: ['id'] } };
  const state = reduce(undefined, rehydrate({ support: { appVersion }, historyTokens: stored }, current));
  expect(state).toEqual(isEmptied ? INITIAL_STATE : stored);
});
