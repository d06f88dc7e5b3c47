/*
 * Keeps the contacts by id: saving adds or replaces one, deleting removes one, and a rehydrate
 * brings back what was stored. Ethereum addresses get their checksum on saving, so that selectors
 * can use them as plain keys.
 */
import { ETHEREUM } from '~/lib/asset';
import { toChecksumAddress } from '~/lib/ethereumAddress';
import { immutableDelete } from '~/lib/path';
import { type Reset, rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { DELETE_CONTACT, type deleteContact, SAVE_CONTACT, type saveContact } from './actions';
import type { ContactAddress, Contacts } from './contact';

export const STATE_KEY = 'addressBook';

export type AddressBookState = { readonly byId: Contacts };

export const INITIAL_STATE: AddressBookState = { byId: {} };

export default buildReducerForActions(INITIAL_STATE, {
  /** A contact with the same id is replaced as a whole. */
  [SAVE_CONTACT]: (state, { payload: { contact } }: ReturnType<typeof saveContact>) => {
    // With `||` an id of 0 counts as none too, since ids start at 1.
    const id = contact.id || getNextId(state.byId);
    // `id` comes after the spread, or the undefined id of a new contact would overwrite it.
    const saved = { ...contact, id, addresses: parseAddresses(contact.addresses) };
    return { ...state, byId: { ...state.byId, [id]: saved } };
  },
  [DELETE_CONTACT]: (state, { payload }: ReturnType<typeof deleteContact>) =>
    immutableDelete(state, ['byId', String(payload.id)]),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
  [reset.type]: (state, { payload }: Reset) => (payload.cleanContacts ? INITIAL_STATE : state),
});

/**
 * The 0 gives an empty book the id 1. With 2 and 5 taken the next is 6; once 5 is deleted, it is
 * 3.
 */
const getNextId = (contacts: Contacts): number => Math.max(0, ...Object.keys(contacts).map(Number)) + 1;

const parseAddresses = (addresses: readonly ContactAddress[] = []): readonly ContactAddress[] =>
  addresses.map((entry) =>
    entry.blockchain === ETHEREUM ? { ...entry, address: toChecksumAddress(entry.address) } : entry,
  );
