/** Links under these addresses are ours: the web site, the identity service, and its staging instance. */
const BASE_URLS = [
  'https://www.zorva.example/',
  'https://identity.zorva.example/',
  'https://identity.dev.zorva.example/',
];

export type DeepLink = {
  /** What the link asks for. */
  readonly intent: string;
  /** The segments behind the intent, as they are written. A query belongs to the one it follows. */
  readonly args: readonly string[];
  readonly params: readonly { readonly key: string; readonly value: string }[];
  /** The first segment without its query. */
  readonly collectionName: string;
};

/**
 * Takes a link apart, and fails for a text that is none. Under an address that is not ours the intent is the scheme,
 * which nobody handles.
 *
 * @example
 * parseDeepLink('https://www.zorva.example/deeplink/welcome'); // { intent: 'deeplink', args: ['welcome'], ... }
 */
export function parseDeepLink(link: string): DeepLink {
  const params = [...new URL(link).searchParams].map(([key, value]) => ({ key, value }));
  const location = BASE_URLS.reduce((rest, base) => rest.replace(base, ''), link);
  const [intent = '', ...args] = location.split('/');
  return { intent, args, params, collectionName: args[0]?.split('?')[0] ?? '' };
}
