import type { Blockchain } from '~/lib/asset';
import { keepLatest } from '~/lib/keepLatest';

export type ContactAddress = {
  readonly label?: string;
  readonly blockchain: Blockchain;
  /** An Ethereum address with its checksum, any other as it was entered. */
  readonly address: string;
};

/** Someone the user sends to, with at most one address on each blockchain. */
export type Contact = {
  /** Counted from 1. */
  readonly id: number;
  readonly name: string;
  readonly addresses: readonly ContactAddress[];
};

/** By their ids. */
export type Contacts = Readonly<Record<string, Contact>>;

/** Capitals come before small letters, as their codes do. Contacts of one name stay in the order of their ids. */
export const sortContactsByName = (contacts: Contacts | readonly Contact[] = {}): readonly Contact[] =>
  Object.values<Contact>(contacts).sort((first, second) => {
    if (first.name === second.name) return 0;
    return first.name < second.name ? -1 : 1;
  });

/** Who holds the address; of several the one with the lowest id. */
export const findContact = (address: string | undefined, allContacts: Contacts = {}): Contact | undefined =>
  address ? byAddress(allContacts).get(toKey(address)) : undefined;

export const findContactName = (address: string | undefined, allContacts?: Contacts): string | undefined =>
  findContact(address, allContacts)?.name;

/** A history asks for thousands of addresses, and the contacts hardly ever change. */
const byAddress = keepLatest((contacts: Contacts): ReadonlyMap<string, Contact> => {
  const entries = Object.values(contacts).flatMap((contact) =>
    contact.addresses.map(({ address }) => [toKey(address), contact] as const),
  );
  // Of equal keys the last one stays.
  return new Map(entries.reverse());
});

/** Only Ethereum reads its addresses without regard to letter case. */
const toKey = (address: string): string =>
  /^(0x)?[\da-f]{40}$/i.test(address) ? address.toLowerCase().replace(/^(0x)?/, '0x') : address;
