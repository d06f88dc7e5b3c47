import { isPlainRecord } from '~/lib/equality';

/** What the user has picked on the page of the token sales: a sale by its id, or an address to open elsewhere. */
export type Picked = { readonly offering: string } | { readonly dynamiclink: string };

/** Any page can post messages to the application: only those of the token sales count, and only what is known of them. */
export function readCrowdMessage(
  { origin, data }: Pick<MessageEvent<unknown>, 'origin' | 'data'>,
  address: string,
): Picked | undefined {
  if (origin !== new URL(address).origin || !isPlainRecord(data)) return undefined;
  const { offering, dynamiclink } = data;
  if (isText(offering)) return { offering };
  return isText(dynamiclink) ? { dynamiclink } : undefined;
}

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
