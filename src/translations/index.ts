import { english } from './en-US';
import { italian } from './it';
import { korean } from './kr';
import { type Markup, parseMarkup } from './markup';
import { russian } from './ru';

/** Every text in every language. Korean bears the code "kr" throughout the application. */
export const tables = { 'en-US': english, it: italian, kr: korean, ru: russian } as const;

/** The languages that a user may choose, in the order in which they are offered. */
export const languageMap = {
  en: 'English',
  it: 'Italiano',
  kr: '한국어',
  ru: 'Pусский',
} as const satisfies Record<Exclude<keyof typeof tables, 'en-US'> | 'en', string>;

type Table = typeof english;

type Paths<Section> = {
  [Name in keyof Section & string]: Section[Name] extends string | readonly string[]
    ? Name
    : `${Name}.${Paths<Section[Name]>}`;
}[keyof Section & string];

/** The names that lead to a text, joined by dots: `shared.cancel`. */
export type TranslationKey = Paths<Table['translation']>;

/** What fills the places of a text: "{{symbol}}" shows the value `symbol`, and nothing when there is none. */
export type TranslationValues = Readonly<Record<string, string | number | undefined>>;

let language = 'en-US';

/** Takes a device's tag ("it-IT", "it_IT") or a user's choice ("kr"). A language without a table is shown in English. */
export function setLanguage(tag: string): void {
  language = tag;
}

export const getLanguage = (): string => language;

/**
 * @example
 * translate('shared.cancel'); // "Cancel"
 * translate('exchange.orderbook.price', { quote: 'WETH' }); // "Price (WETH)"
 */
export const translate = (key: TranslationKey, values?: TranslationValues): string =>
  translateText(key, values);

/** For what may be a key or a text already, as in hosted documents and error messages: a text stays as it is. */
export function translateText(text: string, values?: TranslationValues): string {
  const row = findRow(text);
  return row === undefined ? text : fill(row, values);
}

/** For the rows that emphasise a part of themselves. A value is text here too, whatever it holds. */
export const translateMarkup = (key: TranslationKey, values?: TranslationValues): Markup =>
  parseMarkup(findRow(key) ?? key, (text) => fill(text, values));

function findRow(key: string): string | undefined {
  let found: unknown = findTable(language).translation;
  for (const name of key.split('.')) {
    if (typeof found !== 'object' || found === null || !Object.hasOwn(found, name)) return undefined;
    found = (found as Record<string, unknown>)[name];
  }
  if (Array.isArray(found)) return found.join('\n');
  return typeof found === 'string' ? found : undefined;
}

function findTable(tag: string): Table {
  const known: Partial<Record<string, Table>> = tables;
  return known[tag] ?? known[tag.split(/[-_]/, 1)[0]!] ?? english;
}

const fill = (row: string, values: TranslationValues = {}): string =>
  row.replace(/{{-?\s*(\w+)\s*}}/g, (_place, name: string) => String(values[name] ?? ''));
