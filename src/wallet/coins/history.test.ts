/*
 * Feeds small made-up transactions to `toHistoryEntry` and checks direction, value and parties as
 * one account sees them. The account's addresses come from a fixed mnemonic, while names such as
 * ann count as strangers because the keys never derived them. The cases share one key object.
 */
import { expect, test } from 'vitest';
import { bitcoin } from './coin';
import { toHistoryEntry } from './history';
import { BIP49Public } from './keys';
import { Wallet } from './wallet';

const MNEMONIC =
  'abandon abandon abandon abandon abandon abandon abandon abandon abandon abandon abandon about';
const masterpub = Wallet.getMasterPubFromMnemonic(bitcoin, MNEMONIC, 0, 'testnet');
const keys = BIP49Public.getFromMasterpub(bitcoin, masterpub, 0, 'testnet');
/**
 * Deriving also registers the address in `keys`; without these three calls `findIndexMatch` would
 * take the account's own shares for a stranger's.
 */
const mine = keys.deriveAddress('receive', 0);
const mineToo = keys.deriveAddress('receive', 1);
const change = keys.deriveAddress('change', 0);

type Shares = Readonly<Record<string, number>>;
const shares = (of: Shares) => Object.entries(of).map(([address, value]) => ({ address, value }));

// When sent, the account loses 110 - 19 = 91 and others get 90, so the value is the smaller, 90.
// Paid together, it loses 50 while bob gets 99, which gives 50.
test.each<{ what: string; inputs: Shares; outputs: Shares; item: object }>([
  {
    what: 'received, beside the change of the sender',
    inputs: { ann: 60, bob: 50 },
    outputs: { ann: 9, [mine]: 100 },
    item: { direction: 'in', value: 100, from: ['ann', 'bob'], to: [mine] },
  },
  {
    what: 'sent',
    inputs: { [mine]: 60, [change]: 50 },
    outputs: { ann: 70, bob: 20, [change]: 19 },
    item: { direction: 'out', value: 90, from: [mine, change], to: ['ann', 'bob'] },
  },
  {
    what: 'sent to oneself',
    inputs: { [mine]: 100 },
    outputs: { [mineToo]: 70, [change]: 29 },
    item: { direction: 'out', value: 70, from: [mine], to: [mineToo] },
  },
  {
    what: 'paid together with others',
    inputs: { [mine]: 50, ann: 50 },
    outputs: { bob: 99 },
    item: { direction: 'out', value: 50, from: [mine, 'ann'], to: ['bob'] },
  },
  {
    what: 'earned with a block',
    inputs: {},
    outputs: { [mine]: 50, '': 0 },
    item: { direction: 'in', value: 50, from: [], to: [mine] },
  },
])('$what', ({ inputs, outputs, item }) => {
  // The fee has no part in the value, which follows from the shares alone.
  const transaction = { hash: 'ab', fee: 1, inputs: shares(inputs), outputs: shares(outputs) };
  const { direction, value, from, to } = toHistoryEntry(transaction, keys).item;
  const names = (parties: typeof from) => parties.map(({ address }) => address);
  expect({ direction, value, from: names(from), to: names(to) }).toEqual(item);
});
