import { environment } from '~/environment';
import { BigNumber } from '~/lib/bigNumber';
import { decimal } from '~/lib/quantityRules';
import { type Checked, open, type Rule, required, sifted, text } from '~/lib/schema';
import { path } from '~/lib/url';
import { ethAddress } from './ethereum/rules';
import { http } from './http';

export type LendingService = 'compound' | 'fulcrum' | 'chai';

/** It is shown as it is, without the zeros that end it. */
const quantity: Rule<string> = (value) => new BigNumber(decimal(value)).toFixed();

/** What an account has lent to a service, known by the token that it holds in return. */
export type Position = Checked<typeof readPosition>;
export const readPosition = open({
  assetAddress: required(ethAddress),
  assetTicker: text,
  underlyingAssetAddress: ethAddress,
  underlyingAssetTicker: text,
  /** In whole units of the underlying asset, as the interest. */
  supplyBalance: quantity,
  interestEarned: quantity,
  /** In percent. */
  supplyRate: decimal,
});

const body = open({ data: required(sifted(readPosition)) });

const getLoans =
  (service: LendingService) =>
  async (owner: string): Promise<readonly Position[]> => {
    const url = environment.loansApiUrl + path`/loans/api/v1/${service}/accounts/${owner}`;
    return (await http.get(url).then(body)).data;
  };

export const getCompoundLoans = getLoans('compound');
export const getFulcrumLoans = getLoans('fulcrum');
export const getChaiLoans = getLoans('chai');
