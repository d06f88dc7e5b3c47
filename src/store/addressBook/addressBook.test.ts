/*
 * Runs contact actions through the real reducer from an empty book, then reads the result with the
 * selectors and the name lookup, so that numbering, sorting and address matching are tested
 * together.
 */
import { expect, test } from 'vitest';
import { BITCOIN, type Blockchain, ETHEREUM, LITECOIN } from '~/lib/asset';
import { toChecksumAddress } from '~/lib/ethereumAddress';
import { reset } from '../core/actions';
import type { Action } from '../shared/actions';
import { deleteContact, saveContact } from './actions';
import { findContactName } from './contact';
import reduce, { INITIAL_STATE } from './reducer';
import { addressesForBlockchain, allContacts, contactList, contactListForBlockchain } from './selectors';

const ADDRESS = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';
const save = (name: string, addresses: Partial<Record<Blockchain, string>> = {}, id?: number) =>
  saveContact({
    id,
    name,
    addresses: Object.entries(addresses).map(([blockchain, address]) => ({
      label: '',
      blockchain: blockchain as Blockchain,
      address,
    })),
  });
const run = (...actions: readonly Action[]) => ({ addressBook: actions.reduce(reduce, INITIAL_STATE) });

test('a contact keeps its number, and the next one follows the highest', () => {
  // The numbers given are 1, 2, 5 and 6, as 6 follows the highest and not the count. `B` then
  // replaces `b` under 2, and 1 goes.
  const state = run(save('a'), save('b'), save('c', {}, 5), save('d'), save('B', {}, 2), deleteContact(1));
  expect(contactList(state).map(({ id, name }) => `${id} ${name}`)).toEqual(['2 B', '5 c', '6 d']);
  // `toBe` asks for the very same object: an action without effect must not make the memoized
  // selectors compute again.
  expect(reduce(state.addressBook, deleteContact(1))).toBe(state.addressBook);
  expect(reduce(state.addressBook, reset())).toBe(state.addressBook);
  expect(reduce(state.addressBook, reset(true))).toEqual(INITIAL_STATE);
});

test('an address leads to its contact, as its own chain reads it', () => {
  const state = run(
    save('Zoe', { bitcoin: 'bc1Q', ethereum: ADDRESS }),
    save('Ada', { ethereum: ADDRESS, litecoin: 'ltc1' }),
    save('Bob', { litecoin: 'ltc2' }),
  );
  // Upper case turns even the prefix into `0X`, which still finds Zoe. `bc1q` finds nobody, since
  // a Bitcoin address must match letter for letter.
  const names = [ADDRESS, toChecksumAddress(ADDRESS), ADDRESS.toUpperCase(), 'bc1Q', 'bc1q', 'ltc1', ''];
  expect(names.map((address) => findContactName(address, allContacts(state)))).toEqual([
    ...['Zoe', 'Zoe', 'Zoe', 'Zoe', undefined, 'Ada', undefined],
  ]);
  // Zoe wins here as the last by name, but above as the lowest id.
  expect(addressesForBlockchain(ETHEREUM)(state)).toEqual({ [toChecksumAddress(ADDRESS)]: 'Zoe' });
  expect(contactListForBlockchain(LITECOIN)(state)).toEqual([
    { name: 'Ada', address: 'ltc1', blockchain: LITECOIN },
    { name: 'Bob', address: 'ltc2', blockchain: LITECOIN },
  ]);
  expect(contactListForBlockchain(BITCOIN)(state)).toHaveLength(1);
});
