import { translate } from '~/translations';

/** In UTF-16 code units. */
const MIN_LENGTH = 4;

// The rules of a new password. Each gives the text of what is wrong, or nothing; the forms that ask for a password
// complain at different moments.

export const findLengthError = (password: string): string | undefined =>
  password.length < MIN_LENGTH ? translate('password_form.errors.length') : undefined;

export const findMatchError = (repeated: string, password?: string): string | undefined =>
  repeated === password ? undefined : translate('password_form.errors.match');
