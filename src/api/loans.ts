import { environment } from '~/environment';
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

/** Fails as a whole when a position is malformed. */
const getLoans =
  (service: LendingService) =>
  async (owner: string): Promise<Position[]> => {
    const url = environment.loansApiUrl + path`/loans/api/v1/${service}/accounts/${owner}`;
    const { data } = await http.get<{ readonly data: readonly Position[] }>(url);
    return data.map((position) => ({
      ...position,
      assetAddress: position.assetAddress.toLowerCase(),
      underlyingAssetAddress: position.underlyingAssetAddress?.toLowerCase(),
    }));
  };

export const getCompoundLoans = getLoans('compound');
export const getFulcrumLoans = getLoans('fulcrum');
export const getChaiLoans = getLoans('chai');
