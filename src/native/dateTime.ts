import * as dateTime from '~/lib/dateTime';
import { getPreferredLanguage, getTimeZone } from './globalization';

export const getFormatDateTimeOptions = (): Intl.DateTimeFormatOptions =>
  dateTime.getFormatDateTimeOptions(getTimeZone());

export const localize = (date: Date, locale: string): string =>
  dateTime.localize(date, locale, getFormatDateTimeOptions());

/** A time in Unix seconds, in milliseconds or as a date, in the device's language and time zone. */
export const format = (timestamp: number | Date): string =>
  localize(dateTime.toDate(timestamp), getPreferredLanguage().value);

/** The same for lists, with the given parts alone and no comma between date and time. */
export const formatTime = (unixSeconds: number, options: Intl.DateTimeFormatOptions): string =>
  dateTime.formatTime(unixSeconds, getPreferredLanguage().value, {
    ...options,
    timeZone: getTimeZone(),
  });
