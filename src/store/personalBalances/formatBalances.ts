import { toPretty } from '~/lib/amount';
import { type Asset, type Blockchain, ETHEREUM, getAssetId, qirTokenAsset } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { keepLatest } from '~/lib/keepLatest';
import type { Assets, Loan, Rates } from '../assets/actions';
import type { AssetConfiguration, AssetConfigurations } from '../assetsConfiguration/actions';
import { findLowBalanceMessage } from '../assetsConfiguration/lowBalance';
import type { BuySetting, BuySettings } from '../remoteConfig/settings';
import type { Balance, Balances } from './reducer';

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
  fiatAllowedIds: BuySettings = NONE,
  swapAllowedIds?: ReadonlySet<string>,
  _currency?: string,
  assetsConfigurations: AssetConfigurations = NONE,
  loans: Readonly<Record<string, Loan>> = NONE,
): { readonly totalSum: string; readonly balances: readonly BalanceRow[] } {
  const items = balances.flatMap((balance) => {
    const { assetId } = balance;
    const asset = assets[assetId];
    if (!asset) return [];
    try {
      const loan = loans[assetId];
      const underlying = loan?.underlyingAssetAddress;
      const rate = rates[underlying ? getAssetId(ETHEREUM, underlying) : assetId];
      const canSwap = swapAllowedIds?.has(assetId) ?? false;
      return [
        toItem(balance, asset, rate, loan, fiatAllowedIds[assetId], canSwap, assetsConfigurations[assetId]),
      ];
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

/** What a balance (in base units) is worth, with two decimals. */
export const convertValueToPrettyFiat = (
  total: BigNumber | string,
  asset: Pick<Asset, 'decimals'>,
  rate: string,
): string => toTwoDecimals(toBigNumber(total).shiftedBy(-asset.decimals).times(rate));

const toTwoDecimals = (value: BigNumber): string => value.toFixed(2, BigNumber.ROUND_HALF_UP);

type Item = { readonly row: BalanceRow; readonly group: number; readonly converted?: BigNumber };

/** A row stays the same object as long as all that it is made of does, so that a screen draws only what has changed. */
const toItem = keepLatest(
  (
    { total }: Balance,
    asset: Asset,
    rate: string | undefined,
    loan: Loan | undefined,
    buySetting: BuySetting | undefined,
    canSwap: boolean,
    configuration: AssetConfiguration | undefined,
  ): Item => {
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
  },
);
