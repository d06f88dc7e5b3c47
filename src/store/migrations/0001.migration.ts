import { ETHEREUM } from '~/lib/asset';
import { toChecksumAddress } from '~/lib/ethereumAddress';
import { get, set } from '~/lib/path';
import type { Migration } from './migrate';

/** Contacts were names by address; now each has an id and a list of addresses. */
export const numberContacts: Migration = (state) => {
  const names = get<Record<string, string> | undefined>(state, 'addressBook.byAddress');
  if (!names) return state;
  const contacts = Object.entries(names).map(([address, name], index) => ({
    id: index + 1,
    name,
    addresses: [{ address: toChecksumAddress(address), blockchain: ETHEREUM }],
  }));
  return set(state, 'addressBook', {
    byId: Object.fromEntries(contacts.map((contact) => [contact.id, contact])),
  });
};
