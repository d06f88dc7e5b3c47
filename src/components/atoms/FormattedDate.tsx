import { format } from '~/native/dateTime';

/** A date, or a time in Unix seconds, in the device's language and time zone. Anything else has no text. */
export const getFormattedDate = (date: unknown): string =>
  date instanceof Date || typeof date === 'number' ? format(date) : '';

export const FormattedDate = ({ date }: { readonly date: number }) => <span>{getFormattedDate(date)}</span>;
