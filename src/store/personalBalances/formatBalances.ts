import { toPretty } from '~/lib/amount';
import { type Asset, type Blockchain, ETHEREUM, getAssetId, qirTokenAsset } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import type { Assets, Loan, Rates } from '../assets/actions';
import type { AssetConfiguration, AssetConfigurations } from '../assetsConfiguration/actions';
import { findLowBalanceMessage } from '../assetsConfiguration/lowBalance';
import type { Balance, Balances } from './reducer';

/** How an asset may be bought. */
type BuySetting = { readonly card?: boolean; readonly wire?: boolean };

export type BalanceRow = {
  readonly id: string;
  readonly asset: Asset;
  readonly address: string;
  readonly blockchain: Blockchain;
  /** In the reference currency, with two decimals; null when nobody knows the rate. */
  readonly convertedValue: string | null;
  readonly icon?: string;
  readonly name: string;
  readonly symbol: string;
  /** In whole units, as it is shown. */
  readonly value: string;
  readonly unknown: boolean;
  readonly canBuyWithCard: boolean;
  readonly canBuyWithWire: boolean;
  readonly canSwap: boolean;
  readonly showSwipeToBuy: boolean;
  /** What to say of a balance that is low. */
  readonly alertText: string | false;
  readonly loan?: Loan;
};

const NONE = {};

/**
 * The rows of a wallet and what they are worth together: the coins first, then the tokens that there are some of,
 * then the others, each group in the order of the balances. An asset without a record has no row yet.
 *
 * @example
 * createSelector([getBalancesByActiveStatus(true), getAssets, getRates], (...sources) => formatBalances(...sources));
 */
export function formatBalances(
  balances: Balances,
  assets: Assets,
  rates: Rates,
  fiatAllowedIds: Readonly<Record<string, BuySetting>> = NONE,
  swapAllowedIds?: ReadonlySet<string>,
  _currency?: string,
  assetsConfigurations: AssetConfigurations = NONE,
  loans: Readonly<Record<string, Loan>> = NONE,
): { readonly totalSum: string; readonly balances: readonly BalanceRow[] } {
  const sourcesOf = (assetId: string): Sources | undefined => {
    const asset = assets[assetId];
    if (!asset) return undefined;
    const loan = loans[assetId];
    const underlying = loan?.underlyingAssetAddress;
    return {
      asset,
      loan,
      rate: rates[underlying ? getAssetId(ETHEREUM, underlying) : assetId],
      buySetting: fiatAllowedIds[assetId],
      canSwap: swapAllowedIds?.has(assetId) ?? false,
      configuration: assetsConfigurations[assetId],
    };
  };
  const items = balances.flatMap((balance) => {
    try {
      const sources = sourcesOf(balance.assetId);
      return sources ? [itemOf(balance, sources)] : [];
    } catch (error) {
      console.error('A balance cannot be shown', balance, error);
      return [];
    }
  });
  const total = items.reduce(
    (sum, { converted }) => (converted ? sum.plus(converted) : sum),
    new BigNumber(0),
  );
  return {
    totalSum: toTwoDecimals(total),
    balances: [0, 1, 2].flatMap((group) =>
      items.filter((item) => item.group === group).map(({ row }) => row),
    ),
  };
}

/** What a balance (in base units, as text) is worth, with two decimals. */
export const convertValueToPrettyFiat = (
  total: string,
  asset: Pick<Asset, 'decimals'>,
  rate: string,
): string => toTwoDecimals(toBigNumber(total).shiftedBy(-asset.decimals).times(rate));

const toTwoDecimals = (value: BigNumber): string => value.toFixed(2, BigNumber.ROUND_HALF_UP);

/** What a row is made of besides its balance. */
type Sources = {
  readonly asset: Asset;
  readonly loan?: Loan;
  readonly rate?: string;
  readonly buySetting?: BuySetting;
  readonly canSwap: boolean;
  readonly configuration?: AssetConfiguration;
};
type Item = { readonly row: BalanceRow; readonly group: number; readonly converted?: BigNumber };

/** As long as its sources are the same a row is the same object, so that a screen draws only the rows that changed. */
const latest = new WeakMap<Balance, { readonly sources: Sources; readonly item: Item }>();

function itemOf(balance: Balance, sources: Sources): Item {
  const known = latest.get(balance);
  if (known && isSame(known.sources, sources)) return known.item;
  const item = createItem(balance, sources);
  latest.set(balance, { sources, item });
  return item;
}

const isSame = (first: Sources, second: Sources): boolean =>
  (Object.keys(first) as (keyof Sources)[]).every((key) => first[key] === second[key]);

function createItem({ total }: Balance, sources: Sources): Item {
  const { asset, loan, rate, buySetting, canSwap, configuration } = sources;
  const value = toBigNumber(total);
  const held = loan?.supplyBalance ? new BigNumber(loan.supplyBalance) : value.shiftedBy(-asset.decimals);
  const converted = rate ? held.times(rate) : undefined;
  const row: BalanceRow = {
    id: asset.id,
    asset,
    address: asset.address,
    blockchain: asset.blockchain,
    convertedValue: converted ? toTwoDecimals(converted) : null,
    icon: asset.img,
    name: asset.name,
    symbol: asset.symbol,
    value: toPretty(value, asset.decimals),
    unknown: asset.unknown,
    canBuyWithCard: buySetting?.card ?? false,
    canBuyWithWire: buySetting?.wire ?? false,
    canSwap,
    showSwipeToBuy: asset.id === qirTokenAsset.id && value.isZero(),
    alertText: findLowBalanceMessage(value, configuration),
    loan,
  };
  return { row, group: !asset.isToken ? 0 : total !== '0' ? 1 : 2, converted };
}
