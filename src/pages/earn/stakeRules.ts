import { type Amount, createAmountFromFloat, toUnit, truncateDecimals } from '~/lib/amount';
import { qirTokenAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';

/** What is smaller than a base unit cannot be staked. */
export const toBaseUnits = (qir: string | number): BigNumber =>
  createAmountFromFloat(qir, qirTokenAsset).value.integerValue(BigNumber.ROUND_DOWN);

/** In hundredths of a QIR, and never more than there is. */
export const findLargestStake = ({ unit }: Amount): string => truncateDecimals(unit, 2).toFixed();

type Collection = { readonly collectionOpen: boolean /** In QIR. */; readonly tokensLeft: string };

/** A stake that the contract would refuse costs its fee all the same. */
export function canStake(qir: string, balance: Amount, { collectionOpen, tokensLeft }: Collection): boolean {
  const stake = toBaseUnits(qir);
  return (
    collectionOpen &&
    stake.gt(0) &&
    stake.lte(balance.value) &&
    toUnit(stake, qirTokenAsset.decimals).lte(tokensLeft)
  );
}
