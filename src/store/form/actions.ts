import type { ContactErrors, ContactField } from './contactForm';

export const CHANGE = 'FORM/CHANGE';
/** The user has entered a value, or it was scanned, pasted or corrected for them. */
export const change = (field: ContactField, value: string) =>
  ({ type: CHANGE, payload: { field, value } }) as const;

export const REFUSE = 'FORM/REFUSE';
/** The values cannot be saved as they are. Errors that only saving finds stay until the next change. */
export const refuse = (errors: ContactErrors = {}) => ({ type: REFUSE, payload: { errors } }) as const;

export const DROP = 'FORM/DROP';
export const drop = () => ({ type: DROP }) as const;

export type Change = ReturnType<typeof change>;
export type Refuse = ReturnType<typeof refuse>;
