import { now } from './clock';

/** The device's language tag, such as "en-US". Some devices write it "en_US". */
export function getPreferredLanguage(): { readonly value: string } {
  // A Linux that was told no language says "en-US@posix" or "C", which no formatter takes.
  const tag = globalThis.navigator?.language?.replace(/@.*/, '');
  return { value: isLanguageTag(tag) ? tag : 'en-US' };
}

function isLanguageTag(tag: string | undefined): tag is string {
  try {
    return Boolean(tag && Intl.getCanonicalLocales(tag.replace('_', '-')));
  } catch {
    return false;
  }
}

export type DateInfo = {
  /** How the device writes a date, such as "dd/MM/yyyy". */
  readonly pattern: string;
  /** The name of the time zone, such as "Europe/Zurich". */
  readonly timezone: string;
  /** Seconds, positive east of Greenwich. */
  readonly utcOffset: number;
};

let timeZone = { name: '', readAt: 0 };

/** Read afresh after a second: the device may travel, but a list of thousands of dates asks for each of them. */
export function getTimeZone(): string {
  if (Math.abs(now() - timeZone.readAt) >= 1000)
    timeZone = { name: Intl.DateTimeFormat().resolvedOptions().timeZone, readAt: now() };
  return timeZone.name;
}

export const getDateInfo = (): DateInfo => ({
  pattern: datePattern(),
  timezone: getTimeZone(),
  utcOffset: -60 * new Date(now()).getTimezoneOffset(),
});

const LETTERS: Partial<Record<Intl.DateTimeFormatPartTypes, string>> = { day: 'd', month: 'M', year: 'y' };

const datePattern = (): string =>
  new Intl.DateTimeFormat(getPreferredLanguage().value.replace('_', '-'))
    .formatToParts(new Date(2001, 1, 3))
    .map(({ type, value }) => LETTERS[type]?.repeat(value.length) ?? value)
    .join('');
