import type { Contact } from './contact';

/** A contact as the form gives it: a new one has no id yet. */
export type ContactToSave = Omit<Contact, 'id'> & { readonly id?: number };

export const SAVE_CONTACT = 'CORE/ADDRESS_BOOK/SAVE_CONTACT';
export const saveContact = (contact: ContactToSave) =>
  ({ type: SAVE_CONTACT, payload: { contact } }) as const;

export const DELETE_CONTACT = 'CORE/ADDRESS_BOOK/DELETE_CONTACT';
export const deleteContact = (id: number) => ({ type: DELETE_CONTACT, payload: { id } }) as const;
