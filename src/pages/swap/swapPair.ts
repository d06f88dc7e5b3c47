import { asIcon } from '~/components/atoms/Icon/Icon';
import type { AssetOption } from '~/components/organisms/Swapper';
import type { Asset } from '~/lib/asset';
import type { SwapPair } from '~/store/tokenSwap/selectors';

/** A pair with the records of its assets. */
export type Pair = SwapPair & { readonly baseAsset: Asset; readonly quoteAsset: Asset };

/** On the sell side the user gives the base asset, else the quote asset. */
export type Side = { readonly isSellSide: boolean };

/** Rates of the second generation come from the price service, those of the first with the pair. */
export const getIsNewSwap = (pair?: Pick<Pair, 'swapVersion'>): boolean => pair?.swapVersion === '2';

/** What the user gives, and what they get. */
export const getAssets = ({ baseAsset, quoteAsset }: Pair, isSellSide: boolean): readonly [Asset, Asset] =>
  isSellSide ? [baseAsset, quoteAsset] : [quoteAsset, baseAsset];

export const isBaseAsset = (pair: Pair, assetId: string): boolean => pair.baseAsset.id === assetId;

/** Tells a pair from all others, wherever it stands in the list. */
export const identify = ({ baseAssetId, quoteAssetId, smartContractAddress }: Pair): string =>
  [baseAssetId, quoteAssetId, smartContractAddress].join();

const holds = ({ baseAsset, quoteAsset }: Pair, assetId?: string | null): boolean =>
  baseAsset.id === assetId || quoteAsset.id === assetId;

type Rule = (pair: Pair) => boolean;

/** The first pair by the first rule that fits any; -1 for none. */
function findIndex(pairs: readonly Pair[], rules: readonly Rule[]): number {
  for (const rule of rules) {
    const index = pairs.findIndex(rule);
    if (index !== -1) return index;
  }
  return -1;
}

/** The pair of two assets, else one that has the first of them, else one that has the second. */
export const getPairIndexByAssetsId = (
  pairs: readonly Pair[],
  baseAssetId: string,
  quoteAssetId?: string | null,
): number =>
  findIndex(pairs, [
    ({ baseAsset, quoteAsset }) => baseAsset.id === baseAssetId && quoteAsset.id === quoteAssetId,
    (pair) => holds(pair, baseAssetId),
    (pair) => holds(pair, quoteAssetId),
  ]);

type Choice = {
  readonly pairs: readonly Pair[];
  readonly activePair: Pair;
  /** Takes a place in `pairs`, and whether the two sides change places. */
  readonly setActivePairIndex: (index: number, reverse: boolean) => void;
};

/** What can stand in place of the active pair's base asset. */
export const createBaseAssetsOptions = (choice: Choice): readonly AssetOption[] =>
  createOptions(choice, 'baseAsset', 'quoteAsset');

export const createQuoteAssetsOptions = (choice: Choice): readonly AssetOption[] =>
  createOptions(choice, 'quoteAsset', 'baseAsset');

type Place = 'baseAsset' | 'quoteAsset';

/** The other asset stays if any pair allows it. */
function createOptions(
  { pairs, activePair, setActivePairIndex }: Choice,
  place: Place,
  otherPlace: Place,
): readonly AssetOption[] {
  const current = activePair[place].id;
  const other = activePair[otherPlace].id;
  const choose = (id: string) => {
    const pairOf = (here: string, there: string) => (pair: Pair) =>
      pair[place].id === here && pair[otherPlace].id === there;
    const index = findIndex(pairs, [
      pairOf(id, other),
      pairOf(other, id),
      pairOf(current, id),
      (pair) => pair[place].id === id,
      (pair) => pair[otherPlace].id === id,
    ]);
    setActivePairIndex(index, pairs[index]?.[otherPlace].id === id);
  };
  return getUniqueAssets(pairs)
    .filter(({ id }) => id !== current)
    .map(({ id, name, img }) => ({
      id,
      title: name,
      leadingIcon: asIcon(img ?? ''),
      onClick: () => choose(id),
    }));
}

const getUniqueAssets = (pairs: readonly Pair[]): readonly Asset[] => {
  const assets = pairs.flatMap(({ baseAsset, quoteAsset }) => [baseAsset, quoteAsset]);
  // Of equal ids the first one stays where it stands.
  return [...new Map(assets.map((asset) => [asset.id, asset] as const)).values()];
};
