import type { Amount as AmountRecord } from '~/lib/amount';
import { type AssetWithBalance, amountFromDeprecatedAsset } from '~/lib/assetWithBalance';
import { styled } from '../styled';

const SmallType = styled.small`
  font-size: 0.8em;
`;

/**
 * An amount in a line of text, exact; `molecules` has the one for headlines. A token that nobody vouches for could
 * call itself anything, so its symbol is left out.
 */
export const Amount = ({ amount: { string, asset } }: { readonly amount: AmountRecord }) => (
  <span>
    {` ${string} `}
    <SmallType>{(!asset.isToken || asset.verified || asset.userCertified) && asset.symbol}</SmallType>{' '}
  </span>
);

export const DeprecatedAmount = ({ asset }: { readonly asset: AssetWithBalance }) => (
  <Amount amount={amountFromDeprecatedAsset(asset)} />
);
