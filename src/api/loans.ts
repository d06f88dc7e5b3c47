import { environment } from '~/environment';
import { BigNumber } from '~/lib/bigNumber';
import { path } from '~/lib/url';
import { http } from './http';

export type LendingService = 'compound' | 'fulcrum' | 'chai';

/** What an account has lent to a service, known by the token that it holds in return. */
export type Position = {
  readonly assetAddress: string;
  readonly assetTicker?: string;
  readonly underlyingAssetAddress?: string;
  readonly underlyingAssetTicker?: string;
  /** In whole units of the underlying asset, as the interest. */
  readonly supplyBalance?: string;
  readonly interestEarned?: string;
  /** In percent. */
  readonly supplyRate?: string;
};

/** Fails as a whole when one position is malformed. */
const getLoans =
  (service: LendingService) =>
  async (owner: string): Promise<Position[]> => {
    const url = environment.loansApiUrl + path`/loans/api/v1/${service}/accounts/${owner}`;
    const { data } = await http.get<{ readonly data: readonly Position[] }>(url);
    return data.map((position) => ({
      ...position,
      assetAddress: position.assetAddress.toLowerCase(),
      underlyingAssetAddress: position.underlyingAssetAddress?.toLowerCase(),
      supplyBalance: toDecimalText(position.supplyBalance),
      interestEarned: toDecimalText(position.interestEarned),
    }));
  };

export const getCompoundLoans = getLoans('compound');
export const getFulcrumLoans = getLoans('fulcrum');
export const getChaiLoans = getLoans('chai');

/** One "NaN" among the positions, and the whole wallet would be worth "NaN". */
function toDecimalText(value?: string): string | undefined {
  if (value === undefined) return undefined;
  const number = new BigNumber(value);
  if (!number.isFinite()) throw new Error(`"${value}" is no quantity.`);
  return number.toFixed();
}
