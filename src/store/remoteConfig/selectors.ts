import { createSelector } from 'reselect';
import satisfies from 'semver/functions/satisfies.js';
import { environment } from '~/environment';
import { isSameAddress } from '~/lib/ethereumAddress';
import { lookUp } from '~/lib/ownKey';
import { getUnixTimestamp } from '~/native/clock';
import { getSeenDialogsId } from '../notifications/selectors';
import { getAppVersion } from '../support/selectors';
import type { RemoteConfigState, STATE_KEY } from './reducer';
import type { BuySetting, BuySettings, FeatureFlag, FeatureFlags, RemoteSettings } from './settings';

type Store = { readonly [STATE_KEY]?: RemoteConfigState };

/** One object for all that is missing, so that nobody sees a change where there is none. */
const NOTHING = {};
const NONE: readonly never[] = [];

/** The value under a key, until there is one the given default. */
const read =
  <Key extends keyof RemoteSettings>(key: Key, otherwise: RemoteSettings[Key]) =>
  ({ remoteConfig }: Store): RemoteSettings[Key] =>
    remoteConfig?.[key]?.data ?? otherwise;

export const getAds = read('ads', NONE);

/** Those for this version that have not ended and that the user has not seen. */
export const getValidAds = createSelector(
  [getAds, getAppVersion, getSeenDialogsId],
  (ads, appVersion, seenIds) => {
    const now = getUnixTimestamp();
    return ads.filter(({ id, configuration: { appVersionSemVer, visibleUntilUnixTimestamp: end } = {} }) => {
      const isOver = typeof end === 'number' && end < now;
      const isForThisVersion = !appVersionSemVer || satisfies(appVersion, appVersionSemVer);
      return isForThisVersion && !isOver && !(id && seenIds.includes(id));
    });
  },
);

export const getAssets = read('assets', NOTHING);
/** The ids of the assets that are known to everybody from the start. */
export const getDefaultAssets = (state: Store): readonly string[] => getAssets(state).defaultAssets ?? NONE;
export const getAssetsBuySetting = (state: Store): BuySettings =>
  getAssets(state).buyConfiguration ?? NOTHING;
export const getAssetBuySetting =
  (assetId: string) =>
  (state: Store): BuySetting =>
    lookUp(getAssetsBuySetting(state), assetId) ?? NOTHING;
export const getSwapOrdering = (state: Store): Readonly<Record<string, number>> =>
  getAssets(state).swapOrdering ?? NOTHING;

/** Whether money may go to a contract that only a record names which nobody signs. Before the settings are there none may. */
export const mayTakeMoney =
  (contract: string) =>
  ({ remoteConfig }: Store): boolean =>
    remoteConfig?.assets !== undefined &&
    (remoteConfig.assets.data?.contracts?.some((listed) => isSameAddress(listed, contract)) ?? true);

export const getFeatureFlags = read('featureFlags', NOTHING as FeatureFlags);
export const getFeatureFlag =
  (key: FeatureFlag) =>
  (state: Store): boolean =>
    getFeatureFlags(state)[key] ?? false;

export const getExchangeConfig = read('exchangeConfig', NOTHING);
export const getExchangeAddress = (state: Store): string | undefined => getExchangeConfig(state).address;
/** Without the address of its contract nothing can be traded. */
export const isExchangeUnreachable = (state: Store): boolean => getExchangeAddress(state) === undefined;
export const isExchangeEnabled = (state: Store): boolean =>
  environment.forceExchange || (getExchangeConfig(state).enabled ?? false);

type Ownership = {
  readonly pair: { readonly base: { readonly symbol: string }; readonly quote: { readonly symbol: string } };
  readonly personalWalletAddress?: string;
};

/**
 * Tells who may sell in a pair although others cannot.
 *
 * @example
 * isPairOwner(state)({ pair, personalWalletAddress });
 */
export const isPairOwner = createSelector(
  [read('exchangeSpecialSells', NOTHING)],
  (specialSells) =>
    ({ pair: { base, quote }, personalWalletAddress }: Ownership): boolean => {
      const { owners = NONE } = lookUp(specialSells, `${base.symbol}-${quote.symbol}`) ?? {};
      return owners.some((owner) => owner.toLowerCase() === personalWalletAddress?.toLowerCase());
    },
);

export const getWireTransferData = read('wireTransfer', NOTHING);

export const getStaking = read('staking', NOTHING);
export const getStakingContractAddress = (state: Store): string => getStaking(state).contractAddress ?? '0x0';

/** Every contract that the settings name. */
export const getContracts = createSelector(
  [getAssets, getExchangeAddress, getStakingContractAddress],
  ({ contracts = NONE }, exchange = '', staking): readonly string[] => [...contracts, exchange, staking],
);
