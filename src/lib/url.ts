/**
 * Builds paths and queries. Whatever is put in is encoded: symbols, addresses and ids come from outside, and must not
 * reach another path.
 *
 * @example
 * path`/accounts/${address}/tokens`;
 * query({ fsym: 'ETH', limit: 1 }); // "?fsym=ETH&limit=1"
 */
export const path = (texts: TemplateStringsArray, ...values: readonly (string | number)[]): string =>
  texts.reduce((built, text, index) => built + encodeSegment(values[index - 1]!) + text);

/** The same for a template that is chosen while the application runs: `fillPath('/block/:hash', { hash })`. */
export const fillPath = (template: string, values: Readonly<Record<string, string | number>>): string =>
  template.replace(/:(\w+)/g, (_, name: string) => encodeSegment(values[name]!));

export const query = (values: Readonly<Record<string, string | number>>): string =>
  `?${Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')}`;

function encodeSegment(value: string | number): string {
  const segment = encodeURIComponent(value);
  // These two climb or stay even when encoded, and nothing that is looked up is called that way.
  if (segment === '.' || segment === '..') throw new Error(`"${segment}" cannot be part of a path.`);
  return segment;
}

/** Whether two addresses lead to one host; "www." makes no difference. An address without a host equals nothing. */
export function isSameHost(first: string, second: string): boolean {
  const host = hostOf(first);
  return host !== '' && host === hostOf(second);
}

function hostOf(url: string): string {
  try {
    return new URL(url).hostname.replace(/^www\./, '');
  } catch {
    return '';
  }
}
