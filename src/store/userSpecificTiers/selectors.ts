import { lookUp } from '~/lib/ownKey';
import { get } from '~/lib/path';
import type { STATE_KEY, UserSpecificTiersState } from './reducer';
import { SERVICES, type Service, USER_TIERS } from './tiers';

type Store = { readonly [STATE_KEY]?: UserSpecificTiersState };
type WithSymbol = { readonly symbol: string };

/** The name that holds for all that the service's document does not name; -1 without one. */
export const getDefaultTier =
  (service: Service) =>
  (state: Store): unknown =>
    get(state.userSpecificTiers, [service, 'defaultTier'], USER_TIERS.unset);

/** What is neither named nor known by name is unset. */
const getRequiredUserTier =
  (service: Service, entity: string) =>
  (state: Store): number => {
    const name = get(state.userSpecificTiers, [service, entity], getDefaultTier(service)(state));
    return lookUp(USER_TIERS, name) ?? USER_TIERS.unset;
  };

/**
 * The tiers that were set for this user: 0 to 3, NaN where the user is blocked, -1 where none was set. `tiers.ts` tells
 * what follows from them.
 */
export const getRequiredUserTierForExchangePair = (pairSymbol: string) =>
  getRequiredUserTier(SERVICES.dex, pairSymbol);
export const getRequiredUserTierForTokenSwapPair = (pair: {
  readonly baseAsset: WithSymbol;
  readonly quoteAsset: WithSymbol;
}) => getRequiredUserTier(SERVICES.tokenSwap, getPairSymbol(pair));
export const getRequiredUserTierForWireTransferAssetId = (assetId: string) =>
  getRequiredUserTier(SERVICES.wireTransfer, assetId);

/** The names of pairs in the documents, as "QIR-ETH". */
export const getPairSymbolFromPair = ({
  base,
  quote,
}: {
  readonly base: WithSymbol;
  readonly quote: WithSymbol;
}): string => `${base.symbol}-${quote.symbol}`;
export const getPairSymbol = ({
  baseAsset,
  quoteAsset,
}: {
  readonly baseAsset: WithSymbol;
  readonly quoteAsset: WithSymbol;
}): string => getPairSymbolFromPair({ base: baseAsset, quote: quoteAsset });
