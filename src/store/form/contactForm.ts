import { BITCOIN, ETHEREUM, LITECOIN } from '~/lib/asset';
import { translate } from '~/translations';
import type { ContactToSave } from '../addressBook/actions';
import type { Contact } from '../addressBook/contact';

/** A contact while it is edited. An address has the name of its blockchain. */
export const FIELDS = { name: 'name', ethereum: ETHEREUM, bitcoin: BITCOIN, litecoin: LITECOIN } as const;
export type ContactField = (typeof FIELDS)[keyof typeof FIELDS];
export type ContactValues = { readonly [Field in ContactField]?: string };
export type ContactErrors = { readonly [Field in ContactField]?: string };

/** In the order in which a contact keeps its addresses. */
const CHAINS = [BITCOIN, ETHEREUM, LITECOIN] as const;

export function createInitialValues(contact?: Contact): ContactValues {
  if (!contact) return {};
  const addresses = CHAINS.map((chain) => [
    chain,
    contact.addresses.find(({ blockchain }) => blockchain === chain)?.address,
  ]);
  return { name: contact.name, ...Object.fromEntries(addresses) };
}

export const isFormFilled = (values: ContactValues): boolean => Object.values(values).some(Boolean);

export function createErrors(values: ContactValues): ContactErrors {
  const hasAddress = CHAINS.some((chain) => values[chain]);
  const missing = hasAddress ? undefined : translate('contact_detail.error_address_missing');
  return {
    name: values.name ? undefined : translate('contact_detail.error_name_missing'),
    ethereum: missing,
    bitcoin: missing,
    litecoin: missing,
  };
}

/** What is wrong while the user edits. An empty form is no mistake yet. */
export const validate = (values: ContactValues): ContactErrors =>
  isFormFilled(values) ? createErrors(values) : {};

/** The one message for a contact that cannot be saved. */
export function createGlobalError(values: ContactValues, errors: ContactErrors): string | undefined {
  if (!isFormFilled(values)) return translate('contact_detail.missing_fields');
  return Object.values(FIELDS)
    .map((field) => errors[field])
    .find(Boolean);
}

export const trimValues = (values: ContactValues): ContactValues =>
  Object.fromEntries(Object.entries(values).map(([field, value]) => [field, value?.trim()]));

export const createContact = (values: ContactValues, id?: number): ContactToSave => ({
  id,
  name: values.name ?? '',
  addresses: CHAINS.flatMap((blockchain) => {
    const address = values[blockchain];
    return address ? [{ label: '', blockchain, address }] : [];
  }),
});
