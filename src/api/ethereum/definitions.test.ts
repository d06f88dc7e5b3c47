/*
 * Holds the rules for the service's answers against hand-made data: first whole entries of the
 * history, then single rules, then the answers of some endpoints. The entries are built from one
 * transaction and one receipt that fit each other, and the refused ones are variations of them.
 * Nothing is requested here; the rules are called directly, and a refusal shows as a thrown error
 * whose message names the field.
 */
import { expect, test } from 'vitest';
import { BigNumber } from '~/lib/bigNumber';
import { api } from './definitions';
import { bigNumber, ethAddress, exactBytes, hex0x, hexInteger, integer, timestamp } from './rules';
import { schemas } from './schemas';

/**
 * The mix of capitals is a checksum. Swapping the case of two letters, as a row further down does,
 * makes the address invalid, while a valid one comes out in lower case.
 */
const ADDRESS = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
const HASH = `0x${'a'.repeat(64)}`;
const BLOCK = { blockHash: `0x${'b'.repeat(64)}`, blockNumber: 7, transactionIndex: 0 };

const transaction = {
  ...BLOCK,
  hash: HASH,
  nonce: 1,
  from: ADDRESS,
  to: null,
  value: '1000000000000000000000',
  gasPrice: 5,
  gas: '21000',
  input: '0x',
};
const receipt = {
  ...BLOCK,
  transactionHash: HASH,
  cumulativeGasUsed: 1,
  gasUsed: 1,
  contractAddress: null,
  logs: [{ any: 'thing' }],
  status: '0x1',
};
const mined = { transaction, transactionReceipt: receipt, blockTimestamp: '1600000000' };
/**
 * `pending` has no place in a block. The `blockNumber` taken out here serves again for the entry
 * that has only a part of its place.
 */
const { blockHash, blockNumber, transactionIndex, ...pending } = transaction;
const { gas, ...withoutGas } = transaction;
/**
 * With `input` gone only `to` is left, and that is null, which counts as absent.
 */
const { input, ...withoutTarget } = transaction;

test('an entry of the history is checked and converted', () => {
  const entry = schemas.txDataSchema(mined);
  expect(entry.transaction).toMatchObject({
    from: ADDRESS.toLowerCase(),
    value: new BigNumber('1e21'),
    gas: 21000,
  });
  // A null recipient is dropped, whereas the receipt keeps its null `contractAddress`.
  expect(entry.transaction).not.toHaveProperty('to');
  expect(entry.transactionReceipt).toMatchObject({ status: 1, contractAddress: null });
  expect(entry.blockTimestamp).toBe('1600000000');
  expect(schemas.txDataSchema({ transaction: pending })).not.toHaveProperty('transactionReceipt');
});

// Receipt and time belong together: the time is required with a receipt and refused without one.
// The stranger's receipt differs from its transaction only in the block, 8 instead of 7.
test.each<[string, unknown, string]>([
  ['no time', { transaction, transactionReceipt: receipt }, '"blockTimestamp" is required'],
  ['no receipt, but a time', { transaction, blockTimestamp: 1 }, '"blockTimestamp" is not allowed'],
  [
    "a stranger's receipt",
    { ...mined, transactionReceipt: { ...receipt, blockNumber: 8 } },
    'needs a receipt that',
  ],
  ['half a block', { transaction: { ...pending, blockNumber } }, '"transaction" needs all or none of'],
  ['no gas', { ...mined, transaction: withoutGas }, '"transaction" needs nonce, gasPrice and gas'],
  [
    'neither recipient nor data',
    { ...mined, transaction: withoutTarget },
    'needs at least one of to and input',
  ],
  [
    'one field too many',
    { ...mined, transaction: { ...transaction, v: 1 } },
    '"transaction.v" is not allowed',
  ],
])('an entry with %s is refused', (_, entry, reason) =>
  expect(() => schemas.txDataSchema(entry)).toThrow(reason),
);

// The last column is either the value returned or the message thrown. Two rows are well-formed
// numbers that are refused for their size: 20,000 hex digits and an exponent of 9999999. Null
// becomes undefined under `bigNumber` but stays null under `hexInteger`.
test.each<[(value: unknown) => unknown, unknown, unknown]>([
  [hex0x(), '0x', '0x'],
  [hex0x({ minBytes: 1 }), '0x', 'too short'],
  [exactBytes(32), `${HASH}a`, 'too long'],
  [ethAddress, ADDRESS.replace('aA', 'Aa'), 'needs to be an ethereum address'],
  [ethAddress, ADDRESS.slice(2), 'needs to be an ethereum address'],
  [integer, '1.5', 'needs to be an integer'],
  [bigNumber, 'many', 'needs to be a numeric string'],
  [bigNumber, `0x${'f'.repeat(20_000)}`, 'needs to be a numeric string'],
  [bigNumber, '1e9999999', 'needs to be a numeric string'],
  [bigNumber, {}, 'needs to be a BigNumber instance or a numeric value allowed by the BigNumber constructor'],
  [bigNumber, null, undefined],
  [hexInteger, '0x1f', 31],
  [hexInteger, null, null],
  [hexInteger, 'x', 'needs to be a number or an hex string'],
  [timestamp, 'today', 'needs to be a time'],
])('%o takes %o for %o', (rule, value, outcome) => {
  let result: unknown;
  try {
    result = rule(value);
  } catch (error) {
    result = (error as Error).message;
  }
  expect(result).toBe(outcome);
});

test('answers are closed records', () => {
  const readBalance = api.getAccountBalance.responseBody;
  expect(readBalance({ balance: '5' })).toEqual({ balance: new BigNumber(5) });
  expect(() => readBalance({ balance: '5', owner: ADDRESS })).toThrow('"owner" is not allowed');
  expect(() => readBalance({ balance: '' })).toThrow('"balance" is required');
  const token = { address: ADDRESS, totalSupply: '1', name: '', decimals: '18' };
  expect(api.getTokenProperties.responseBody(token)).toEqual({
    address: ADDRESS.toLowerCase(),
    totalSupply: new BigNumber(1),
    decimals: 18,
  });
  // Zero decimals must count as present, since the field is required. The key keeps its capitals,
  // unlike an address that is a value.
  const holding = { balance: '1', decimals: 0 };
  expect(api.getAccountTokens.responseBody({ tokens: { [ADDRESS]: holding } }).tokens).toHaveProperty(
    ADDRESS,
  );
  expect(() => api.getAccountTokens.responseBody({ tokens: { ether: holding } })).toThrow('"tokens.ether"');
});
