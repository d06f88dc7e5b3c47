/** How dates read where nothing else is asked for, such as "Mar 5, 2024, 2:03 PM". */
export const getFormatDateTimeOptions = (timeZone: string): Intl.DateTimeFormatOptions => ({
  year: 'numeric',
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  timeZone,
});

/** A formatter takes much longer to make than to use, and long lists ask for the same few. */
const formatters = new Map<string, Intl.DateTimeFormat>();

/**
 * Takes tags of devices, as "en_US", and the application's own codes of languages. The options name the time zone: a
 * device may travel.
 */
export function localize(date: Date, locale: string, options: Intl.DateTimeFormatOptions): string {
  const key = JSON.stringify([locale, options]);
  const formatter = formatters.get(key) ?? new Intl.DateTimeFormat(toTag(locale), options);
  formatters.set(key, formatter);
  return formatter
    .formatToParts(date)
    .map(({ value }, place, parts) =>
      isOfTime(parts[place - 1]) && isOfTime(parts[place + 1]) ? value.replace(/\s/, '\u00a0') : value,
    )
    .join('');
}

/** A line never ends between a time and its "PM". */
const isOfTime = (part?: Intl.DateTimeFormatPart): boolean =>
  part?.type === 'dayPeriod' || part?.type === 'hour' || part?.type === 'minute';

/** The date of a time in Unix seconds or in milliseconds: whatever would lie beyond 2100 as seconds is the latter. */
export function toDate(timestamp: number | Date): Date {
  if (timestamp instanceof Date) return timestamp;
  const date = new Date(timestamp * 1000);
  return date.getFullYear() <= 2100 ? date : new Date(timestamp);
}

/**
 * A short text for lists, without the comma between date and time.
 *
 * @example
 * formatTime(1709647402, 'en-US', { month: 'short', day: '2-digit', hour: '2-digit', minute: '2-digit' });
 */
export function formatTime(unixSeconds: number, locale: string, options: Intl.DateTimeFormatOptions): string {
  return localize(new Date(unixSeconds * 1000), locale, withMidnight(options)).replace(/\s*,\s*/, ' ');
}

/** Unix seconds of a date and time such as "2024-03-05T14:03:22", which is in UTC when it names no zone. */
export function utcToTimestamp(text: string): number {
  const hasZone = /T.*(Z|[+-]\d\d(:?\d\d)?)$/i.test(text) || !text.includes('T');
  return Math.floor(Date.parse(hasZone ? text : `${text}Z`) / 1000);
}

/** The local date and time with its distance from UTC, as records on the device keep it: "2019-03-05T14:03:22+01:00". */
export function toLocalISOString(unixSeconds: number): string {
  const minutes = -new Date(unixSeconds * 1000).getTimezoneOffset();
  const local = new Date((unixSeconds + minutes * 60) * 1000).toISOString().slice(0, -5);
  const [hours, rest] = [Math.floor(Math.abs(minutes) / 60), Math.abs(minutes) % 60];
  return `${local}${minutes < 0 ? '-' : '+'}${String(hours).padStart(2, '0')}:${String(rest).padStart(2, '0')}`;
}

/** Korean bears the code "kr" in the application, which is no language to the platform: it would answer in English. */
export const toTag = (locale: string): string => locale.replace('_', '-').replace(/^kr\b/, 'ko');

/** A 24-hour clock that is asked for by `hour12` writes midnight as 24:00 in some languages. */
const withMidnight = (options: Intl.DateTimeFormatOptions): Intl.DateTimeFormatOptions =>
  options.hour12 === false ? { ...options, hour12: undefined, hourCycle: 'h23' } : options;
