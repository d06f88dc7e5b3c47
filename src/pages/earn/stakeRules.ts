import { type Amount, createAmountFromFloat, toUnit, truncateDecimals } from '~/lib/amount';
import { qirTokenAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { translate } from '~/translations';

/** What is smaller than a base unit cannot be staked. */
export const toBaseUnits = (qir: string | number): BigNumber =>
  createAmountFromFloat(qir, qirTokenAsset).value.integerValue(BigNumber.ROUND_DOWN);

/** In hundredths of a QIR, and never more than there is. */
export const findLargestStake = ({ unit }: Amount): string => truncateDecimals(unit, 2).toFixed();

type Collection = { readonly collectionOpen: boolean /** In QIR. */; readonly tokensLeft: string };

/** Why the contract would refuse a stake, if it would: that costs the fee all the same. */
export function findObstacle(
  qir: string,
  balance: Amount,
  { collectionOpen, tokensLeft }: Collection,
): string | undefined {
  const stake = toBaseUnits(qir);
  const { symbol, decimals } = qirTokenAsset;
  if (!collectionOpen) return translate('staking.collection_closed');
  if (stake.lte(0)) return translate('stake_qir.min_amount');
  if (stake.gt(balance.value)) return translate('token_swap_page.not_enough_funds', { symbol });
  return toUnit(stake, decimals).lte(tokensLeft)
    ? undefined
    : translate('stake_qir.max_amount', { tokens: tokensLeft });
}
