import { type Amount, createAmount } from '~/lib/amount';
import { bitcoinAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { scan as scanWithCamera } from '~/native/scanner';

/** `address` is whatever was read; who fills a form with it checks it there. */
export type Scanned = { readonly address: string; readonly amount?: Amount };

/** Reads QR codes as payment requests. */
export const uriScanner = (scanner: { scan(): Promise<{ readonly text: string }> }) => ({
  scan: async (): Promise<Scanned> => parse(await scanner.scan()),
});

export const { scan } = uriScanner({ scan: scanWithCamera });

/**
 * @example
 * parse({ text: 'bitcoin:2N5bicauxrAb5whPy2ynbv6ZYu3PF23nvN5?amount=0.5' }).amount?.string; // "0.5"
 */
export function parse({ text }: { readonly text: string }): Scanned {
  if (text.includes('ethereum:')) return { address: text.replaceAll('ethereum:', '') };
  return parseBitcoinUri(text) ?? { address: text };
}

/** Reads a URI as BIP 21 describes it, or gives nothing. */
function parseBitcoinUri(text: string): Scanned | undefined {
  const [, address, query] = /^bitcoin:([a-zA-Z0-9]+)(?:\?(.*))?$/.exec(text) ?? [];
  if (!address) return undefined;
  const parameters = new URLSearchParams(query);
  // By these a payee demands what a wallet must know of, or leave the payment alone.
  if ([...parameters.keys()].some((name) => name.startsWith('req-'))) return undefined;
  const [coins, other] = parameters.getAll('amount');
  // Of two amounts nobody knows which one is meant.
  if (coins === undefined || other !== undefined) return { address };
  // A comma, or nothing at all, would not make a number.
  if (!/^(?=.*\d)\d*\.?\d*$/.test(coins)) return undefined;
  const value = new BigNumber(coins).shiftedBy(bitcoinAsset.decimals);
  if (!value.isInteger()) return undefined;
  return { address, amount: createAmount({ asset: bitcoinAsset, value: value.toFixed() }) };
}
