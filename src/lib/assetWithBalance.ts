import { type Amount, createAmount } from './amount';
import { type Asset, bitcoinAsset, createAsset, etherAsset } from './asset';
import { BigNumber, toBigNumber } from './bigNumber';
import { toUnit } from './olderAmount';

/** The shape in which the older send and confirmation screens pass an asset; the balance is in base units. */
export type AssetWithBalance = Asset & { readonly balance: BigNumber };

/** The symbol alone decides which coin it is, whatever the other fields say. */
export function amountFromDeprecatedAsset(record: AssetWithBalance): Amount {
  const known: Record<string, Asset | undefined> = { BTC: bitcoinAsset, ETH: etherAsset };
  const asset = Object.hasOwn(known, record.symbol) ? known[record.symbol]! : createAsset(record);
  return createAmount({ value: record.balance, asset });
}

export const fromEthBalance = (wei: BigNumber | string = new BigNumber(0), img = ''): AssetWithBalance => ({
  ...etherAsset,
  balance: toBigNumber(wei),
  img: img || etherAsset.img,
});

/** Takes the balance in whole units. */
export const fromAsset = (balance: BigNumber | string = '0', asset: Asset): AssetWithBalance => ({
  ...asset,
  balance: toUnit(balance, asset.decimals),
});

export const fromNewAssetToDeprecatedAsset = (asset: Asset, amount: Amount): AssetWithBalance => ({
  ...asset,
  balance: amount.value,
});
