import { createSelector } from 'reselect';
import { toPretty } from '~/lib/amount';
import { type Asset, type Blockchain, ETHEREUM, getAssetId } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { GET_ASSETS } from '../assets/actions';
import { getAssets, getRates } from '../assets/selectors';
import { GET_PAIRS } from '../exchange/actions';
import { getAddresses } from '../exchange/selectors';
import { getBalances as getPersonalBalances } from '../personalBalances/selectors';
import { done, pending } from '../thunk/selectors';
import type { TradingBalance } from './actions';
import { getBalances as getTradingBalances } from './selectors';

/** What the trading wallet holds of one asset, as it is shown: amounts in whole units. */
export type TradingBalanceRow = {
  readonly address: string;
  readonly blockchain: Blockchain;
  readonly name: string;
  readonly symbol: string;
  readonly icon?: string;
  readonly unknown: boolean;
  readonly value: string;
  /** The part that no order holds. */
  readonly available: string;
  readonly inOrder: string;
  /** In the reference currency, with two decimals; null when nobody knows the rate. */
  readonly convertedValue: string | null;
  /** The personal wallet has some to deposit. */
  readonly depositEnabled: boolean;
  readonly withdrawEnabled: boolean;
};

/** An asset that the exchange lists. */
export type DepositEntry = Pick<TradingBalanceRow, 'name' | 'address' | 'symbol' | 'icon' | 'depositEnabled'>;

type TradingWalletContent = {
  readonly assets: readonly DepositEntry[];
  readonly balances: readonly TradingBalanceRow[];
  /** With two decimals. */
  readonly totalSum: string;
};

type Holding = Pick<TradingBalance, 'available' | 'total'> & {
  readonly asset: Asset;
  readonly rate?: string;
};

/**
 * The rows of the trading wallet, what can be deposited, and what all is worth. What the exchange lists has a row even when
 * there is none of it: the coins come first, then the tokens that there are some of, then the others.
 */
export function formatBalances(
  balances: ReturnType<typeof getTradingBalances>,
  assets: ReturnType<typeof getAssets>,
  rates: ReturnType<typeof getRates>,
  listedAddresses: readonly string[],
  personalBalances: ReturnType<typeof getPersonalBalances>,
): TradingWalletContent {
  const personal = new Map(personalBalances.map(({ address, total }) => [address, total]));
  const isInPersonalWallet = (address: string) => toBigNumber(personal.get(address) ?? '0').gt(0);

  const held = balances.flatMap(({ assetId, available, total }): Holding[] => {
    const asset = assets[assetId];
    return asset ? [{ available, total, asset, rate: rates[assetId] }] : [];
  });
  const heldAddresses = new Set(held.map(({ asset }) => asset.address));
  const listed = listedAddresses.flatMap((address) => assets[getAssetId(ETHEREUM, address)] ?? []);
  const others = listed
    .filter(({ address }) => !heldAddresses.has(address))
    .map((asset): Holding => ({ available: '0', total: '0', asset }));

  let sum = new BigNumber(0);
  const rows = buildEach([...held, ...others].sort(byGroup), ({ available, total, asset, rate }) => {
    const { address, blockchain, decimals, name, symbol, img, unknown } = asset;
    const [all, free] = [toBigNumber(total), toBigNumber(available)];
    const converted = rate ? all.shiftedBy(-decimals).times(rate) : undefined;
    const row: TradingBalanceRow = {
      address,
      blockchain,
      name,
      symbol,
      icon: img,
      unknown,
      value: toPretty(all, decimals),
      available: toPretty(free, decimals),
      inOrder: toPretty(all.minus(free), decimals),
      convertedValue: converted ? toTwoDecimals(converted) : null,
      depositEnabled: isInPersonalWallet(address),
      withdrawEnabled: all.gt(0),
    };
    if (converted) sum = sum.plus(converted);
    return row;
  });

  return {
    assets: buildEach(listed, ({ name, address, symbol, img }) => ({
      name,
      address,
      symbol,
      icon: img,
      depositEnabled: isInPersonalWallet(address),
    })),
    balances: rows,
    totalSum: toTwoDecimals(sum),
  };
}

/** What cannot be read costs its own row alone. */
const buildEach = <Item, Row>(items: readonly Item[], build: (item: Item) => Row): readonly Row[] =>
  items.flatMap((item) => {
    try {
      return [build(item)];
    } catch (error) {
      console.error('A trading balance cannot be shown', item, error);
      return [];
    }
  });

const groupOf = ({ asset, total }: Holding): number => (!asset.isToken ? 0 : total !== '0' ? 1 : 2);
/** Within a group the order stays. */
const byGroup = (one: Holding, other: Holding): number => groupOf(one) - groupOf(other);

const toTwoDecimals = (value: BigNumber): string => value.toFixed(2, BigNumber.ROUND_HALF_UP);

export const getBalances = createSelector(
  [getTradingBalances, getAssets, getRates, getAddresses, getPersonalBalances],
  formatBalances,
);

/**
 * Tells whether assets and pairs have been read once since it was made: from then on it says yes for ever. A page makes one
 * for the life of the application.
 */
export function createAssetsStatusChecker(): (state: Parameters<typeof pending>[0]) => boolean {
  let assetsRequested = false;
  let isReady = false;
  return (state) => {
    assetsRequested ||= pending(state, GET_ASSETS);
    isReady ||= done(state, GET_PAIRS) && done(state, GET_ASSETS);
    return assetsRequested && isReady;
  };
}
