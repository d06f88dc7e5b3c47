import type { Amount } from '~/lib/amount';
import { type Asset, createFiatAsset, type FiatAsset } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { getFiatSign } from '~/lib/fiatSymbols';
import { getPrettyAmount } from '~/store/fiatPurchase/selectors';
import { translate } from '~/translations';

// What the two sides of a purchase by card show: decimal texts in whole units.

/** The first one is chosen until the user chooses. */
export const FIAT_CODES = ['EUR', 'USD'] as const;
export const FIAT_ASSETS = FIAT_CODES.map(createFiatAsset);

/** In whole units of any of them. */
export const MIN_FIAT_VALUE = 50;
export const MAX_FIAT_VALUE = 20_000;

type Shown<A extends Asset | FiatAsset> = Pick<Amount<A>, 'asset' | 'pretty'>;
export type FiatAmount = Shown<FiatAsset>;
export type CryptoAmount = Shown<Asset>;

/** Cuts off the decimals that no coin has. What is still being typed, as "12.", stays as it is. */
export function formatFiat(value: string | number, { decimals }: FiatAsset): string {
  const text = String(value);
  const [whole, fraction] = text.split('.');
  return fraction ? `${whole}.${fraction.slice(0, decimals)}` : text || '0';
}

export const createFiatAmount = (asset: FiatAsset, value: string | number = ''): FiatAmount => ({
  asset,
  pretty: formatFiat(value, asset),
});

export const DEFAULT_FIAT_AMOUNT = createFiatAmount(FIAT_ASSETS[0]!);

export function createCryptoAmount(asset: Asset, value: string | number = ''): CryptoAmount {
  const text = String(value);
  return { asset, pretty: text.endsWith('.') ? text : getPrettyAmount(text, asset) };
}

/** The amount after a press on the keypad. A decimal too many changes nothing, and nobody buys for more than the maximum. */
export function typeFiat(amount: FiatAmount, text: string, maxFiatValue = MAX_FIAT_VALUE): FiatAmount {
  const { asset } = amount;
  if (toBigNumber(text).gt(maxFiatValue)) return createFiatAmount(asset, maxFiatValue);
  return formatFiat(text, asset) === (text || '0') ? createFiatAmount(asset, text) : amount;
}

/** The same for the coin. Zeros behind the point stay as long as another digit could: or nobody could type "0.05". */
export const typeCrypto = (amount: CryptoAmount, text: string): CryptoAmount =>
  hasRoom(text, amount.asset) ? { asset: amount.asset, pretty: text || '0' } : amount;

/**
 * Whether the last decimal of a typed amount is shown, whichever digit it is. The point always is: without it, the next
 * digits would make the amount larger.
 */
function hasRoom(text: string, asset: Asset): boolean {
  if (!text.includes('.') || text.endsWith('.')) return true;
  const number = toBigNumber(`${text.slice(0, -1)}1`);
  return number.decimalPlaces()! <= asset.decimals && number.eq(getPrettyAmount(number.toFixed(), asset));
}

type Sides = {
  readonly fiatAmount: FiatAmount;
  readonly cryptoAmount: CryptoAmount;
  readonly isFiatActive: boolean;
};

/** The side that the keypad writes, and the one that follows. */
export const createAmounts = ({ fiatAmount, cryptoAmount, isFiatActive }: Sides) =>
  isFiatActive
    ? { active: fiatAmount, resting: cryptoAmount }
    : { active: cryptoAmount, resting: fiatAmount };

export const createFiatOptions = ({ symbol }: FiatAsset, setFiatCode: (code: string) => void) =>
  FIAT_CODES.map((code) => ({
    value: code,
    selected: code === symbol,
    onClick: () => setFiatCode(code),
    'data-hook': 'fiat-purchase-page-chip',
  }));

export const getMinAmountLabel = (currencyCode: string, minFiatValue: number): string =>
  `${getFiatSign(currencyCode)}${minFiatValue}`;

type Submit = {
  readonly isSubmitDisabled: boolean;
  readonly fiatCurrencyCode: string;
  readonly minFiatValue: number;
};

export const getSubmitLabel = ({ isSubmitDisabled, fiatCurrencyCode, minFiatValue }: Submit): string =>
  translate(isSubmitDisabled ? 'fiat_purchase_page.min_amount' : 'shared.continue', {
    amount: getMinAmountLabel(fiatCurrencyCode, minFiatValue),
  });
