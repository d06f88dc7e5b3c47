import { createSelector, weakMapMemoize } from 'reselect';
import type { Blockchain } from '~/lib/asset';
import { type Contact, type Contacts, sortContactsByName } from './contact';
import type { AddressBookState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: AddressBookState };

const NO_CONTACTS: Contacts = {};

/** By their ids. */
export const allContacts = (state: Store): Contacts => state.addressBook?.byId ?? NO_CONTACTS;

/** Sorted by name. */
export const contactList = createSelector([allContacts], sortContactsByName);

/** Whom the user can send to on a blockchain, sorted by name. */
export const contactListForBlockchain = weakMapMemoize((blockchain: Blockchain) =>
  createSelector([contactList], (contacts) =>
    contacts.flatMap((contact) => {
      const address = findAddress(contact, blockchain);
      return address === undefined ? [] : [{ name: contact.name, address, blockchain }];
    }),
  ),
);

/** The names by address. Of two contacts with one address the last in the list gives the name. */
export const addressesForBlockchain = weakMapMemoize((blockchain: Blockchain) =>
  createSelector(
    [contactListForBlockchain(blockchain)],
    (contacts): Readonly<Record<string, string>> =>
      Object.fromEntries(contacts.map(({ address, name }) => [address, name])),
  ),
);

const findAddress = ({ addresses }: Contact, blockchain: Blockchain): string | undefined =>
  addresses.find((entry) => entry.blockchain === blockchain)?.address;
