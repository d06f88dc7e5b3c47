import { createSelector } from 'reselect';
import { ETHEREUM, getAssetId } from '~/lib/asset';
import { getAssets } from '../assets/selectors';
import { getOfferings } from '../offerings/selectors';
import { readTerms } from '../offerings/terms';
import { getContracts } from '../remoteConfig/selectors';
import { tradingWalletAddress } from '../tradingWallets/selectors';
import { byToken } from './selectors';

/**
 * The contracts that work for the wallet and name it in their logs, in small letters. None of them is a token: that has a
 * record (`INITIAL_ASSETS` always do), has moved tokens of the wallet, or is sold.
 */
export const getNoTokens = createSelector(
  [getContracts, tradingWalletAddress, getAssets, byToken, getOfferings],
  (contracts, tradingWallet = '', records, transfers, offerings): readonly string[] => {
    const sold = Object.values(offerings).map((offering) =>
      readTerms(offering)?.offeringBase.assetAddress.toLowerCase(),
    );
    return [...contracts, tradingWallet]
      .map((address) => address.toLowerCase())
      .filter(
        (address) =>
          !Object.hasOwn(records, getAssetId(ETHEREUM, address)) &&
          !Object.hasOwn(transfers, address) &&
          !sold.includes(address),
      );
  },
);
