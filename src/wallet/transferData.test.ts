/*
 * Checks that token and Ether transfers are turned into transaction requests with exact call data,
 * and that the same data can be read back. Form values go through the send form into a request,
 * whose data is then decoded for the confirmation, for the transaction input and for transfers
 * that have no log. The addresses and the token of six decimals at the top are shared, so amounts
 * can be followed by hand into base units.
 */
import { expect, test } from 'vitest';
import { createAsset, etherAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { encodeApprove } from './erc20';
import { fromTxParams } from './ethereumTransaction';
import { fromEth, fromToken } from './sendForm';
import { extractTokenBalance, failedTokenTransfer, unconfirmedTokenTransfer } from './tokenTransfers';
import { isTransfer, tokenTransferFromTxInput, tokenTransferTransaction } from './transferData';

const ME = `0x${'a'.repeat(40)}`;
const RECIPIENT = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
const TOKEN = `0x${'c'.repeat(40)}`;
const token = createAsset({ address: TOKEN, decimals: 6, isToken: true });

const transferOf = (amount: string, address = RECIPIENT) =>
  fromToken({ amount: { value: amount }, address: { value: address } }, ME, token);

test('a token transfer is written, and read back', () => {
  // Six decimals fit, so the seventh is cut off and not rounded: 2.0000019 becomes 2000001 base
  // units, which is 1e8481 in hex.
  const request = transferOf('2.0000019');
  expect(request).toMatchObject({ from: ME, to: TOKEN, priority: 'MEDIUM', gas: 0 });
  expect(request.data).toMatch(/^0xa9059cbb0{24}5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed0{58}1e8481$/);
  // The fee is gas times gas price: 50,000 × 1e9 wei is 5e13 wei, or 0.00005 Ether.
  const review = fromTxParams({ ...request, gas: 50_000, gasPrice: new BigNumber('1e9') }, token);
  expect([review.amount.string, review.fee.string]).toEqual(['2.000001', '0.00005']);

  // Seen as Ether, the amount is the value of the transaction, not the quantity in its call data.
  const beside = fromTxParams({ ...request, value: new BigNumber(5) }, etherAsset);
  expect(beside.amount.value.toNumber()).toBe(5);

  // The selector in capitals tells the two readers apart: isTransfer compares the exact text,
  // while tokenTransferFromTxInput ignores case but insists on 128 digits after the selector.
  const input = request.data!.replace('a9059cbb', 'A9059CBB');
  expect([isTransfer(request.data), isTransfer(input)]).toEqual([true, false]);
  expect(tokenTransferFromTxInput(input)).toEqual({ to: RECIPIENT, value: new BigNumber(2000001) });
  expect(tokenTransferFromTxInput(`${input}00`)).toBeUndefined();
});

// 1e80 tokens are 1e86 base units, more than 64 hex digits can hold, and the shortened address
// would leave its word two digits short.
test.each([
  [() => transferOf('1', RECIPIENT.slice(0, -2)), 'Invalid eth address'],
  [() => transferOf('-1'), 'Invalid quantity number'],
  [() => transferOf('1e80'), 'Invalid quantity number'],
  [() => tokenTransferTransaction(TOKEN, ME, RECIPIENT, 1.5), 'Invalid quantity number'],
  [() => tokenTransferTransaction('ether', ME, RECIPIENT, 1), 'Invalid eth address'],
])('%o would shift the call data: %s', (build, message) => expect(build).toThrow(message));

test('an approval is encoded by value, whatever the case of the address', () => {
  const data = encodeApprove(RECIPIENT.toUpperCase().replace('0X', '0x'), '1e3');
  expect(data).toBe(
    `0x095ea7b3${'0'.repeat(24)}${RECIPIENT.slice(2).toLowerCase()}${'3e8'.padStart(64, '0')}`,
  );
});

test('Ether is sent in wei', () => {
  // The amount has 19 decimals and wei has 18, so the final 9 is dropped. The gas price is given
  // in gwei: 20 becomes 20e9 wei.
  const form = {
    amount: { value: '1.5000000000000000009' },
    address: { value: RECIPIENT },
    gasPrice: { value: '20' },
    data: { value: 'ff' },
  };
  expect(fromEth(form, ME)).toEqual({
    from: ME,
    to: RECIPIENT,
    value: new BigNumber('1500000000000000000'),
    gasPrice: new BigNumber('20000000000'),
    data: '0xff',
    priority: 'MEDIUM',
    gas: 0,
  });
});

test('transfers without a log are read from what was sent', () => {
  // The transaction goes to the token's contract, so the recipient and the 3e6 base units can come
  // only from the input.
  const transaction = { hash: '0x01', from: ME, to: TOKEN, input: transferOf('3').data };
  const transfer = {
    transactionHash: '0x01',
    token: TOKEN,
    from: ME,
    to: RECIPIENT,
    value: new BigNumber(3e6),
  };
  // Status 0 moves the transfer from the unconfirmed reader to the failed one, so it is not
  // reported by both.
  const rejected = { transaction, transactionReceipt: { status: 0 } };
  expect(unconfirmedTokenTransfer({ transaction })).toEqual({ ...transfer, isRejected: false });
  expect(unconfirmedTokenTransfer(rejected)).toBeUndefined();
  expect(failedTokenTransfer(rejected)).toEqual({ ...transfer, isRejected: true });
  expect(failedTokenTransfer({ transaction, transactionReceipt: { status: 1 } })).toBeUndefined();

  const received = { ...transfer, from: RECIPIENT, value: new BigNumber(5e6) };
  const ofAnother = { ...transfer, token: ME };
  // 5e6 received less 3e6 sent leaves 2e6; the transfer of the other token does not count.
  expect(extractTokenBalance([transfer, received, ofAnother], TOKEN, ME).toFixed()).toBe('2000000');
});
