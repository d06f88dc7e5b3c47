import { createSelector } from 'reselect';
import type { Rate } from '~/api/currencyRates';
import { type Asset, ETHEREUM, getAssetId } from '~/lib/asset';
import type { Loan } from '../assets/actions';
import { getAssets, getCurrency, getLoans, getRates } from '../assets/selectors';
import { convertValueToPrettyFiat } from '../personalBalances/formatBalances';
import { getBalances } from '../personalBalances/selectors';
import { DEFI_INTEGRATION, type DefiIntegrationTag } from './actions';
import type { DisplayEntry, Integration, Integrations } from './integrations';
import { type DefiExchangeState, INITIAL_STATE, type STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: DefiExchangeState };

/** A lending service with what can be lent there. */
export type IntegrationView = {
  readonly title?: string;
  readonly logo?: string;
  /** Until the services have told of anything, nobody knows what can be lent there. */
  readonly isReady: boolean;
  readonly assets: readonly LoanView[];
};

/** A token that stands for money lent, beside the asset that is lent. */
export type LoanView = {
  readonly integration: DefiIntegrationTag;
  readonly assetId: string;
  readonly asset?: Asset;
  readonly assetAddress: string;
  readonly assetTicker?: string;
  readonly assetTickerName?: string;
  readonly iconName?: string;
  readonly underlyingAssetId: string;
  readonly underlyingAsset?: Asset;
  readonly underlyingAssetAddress?: string;
  readonly underlyingAssetTicker?: string;
  readonly underlyingAssetIconName?: string;
  /** What the user has lent, in whole units of the underlying asset. */
  readonly balance?: string;
  /** The same in the reference currency. Absent without a rate, "0" when it cannot be worked out. */
  readonly currencyAmount?: string;
  readonly currencySymbol: string;
  /** In percent. */
  readonly interestRate?: string;
};

export const getAllDefiIntegrations = (state: Store): Integrations =>
  (state.defiExchange ?? INITIAL_STATE).integrations;

export const getActiveDefiIntegrations = createSelector(
  [getAllDefiIntegrations],
  (integrations): readonly Integration[] => Object.values(integrations).filter(({ enabled }) => enabled),
);

/** What the list of lending services shows. One without a position to show is left out. */
export const getActiveIntegrationsWithAssets = createSelector(
  [getActiveDefiIntegrations, getLoans, getAssets, getRates, getCurrency, getBalances],
  (integrations, loans, assets, rates, currency, balances): readonly IntegrationView[] => {
    function toView(assetId: string, loan: Loan, entry: DisplayEntry): LoanView {
      const underlyingAssetId = getAssetId(ETHEREUM, loan.underlyingAssetAddress ?? '');
      const asset = assets[assetId];
      const total = balances.find((balance) => balance.assetId === assetId)?.total;
      return {
        integration: loan.isFulcrum ? DEFI_INTEGRATION.FULCRUM : DEFI_INTEGRATION.COMPOUND,
        assetId,
        asset,
        assetAddress: loan.assetAddress,
        assetTicker: loan.assetTicker,
        assetTickerName: entry.assetTickerName,
        iconName: entry.logo,
        underlyingAssetId,
        underlyingAsset: assets[underlyingAssetId],
        underlyingAssetAddress: loan.underlyingAssetAddress,
        underlyingAssetTicker: loan.underlyingAssetTicker,
        underlyingAssetIconName: entry.underlyingAssetLogo,
        balance: loan.supplyBalance,
        currencyAmount: toCurrency(loan.supplyBalance, total, asset, rates[underlyingAssetId]),
        currencySymbol: currency,
        interestRate: loan.supplyRate,
      };
    }

    const isReady = Object.keys(loans).length > 0;
    return integrations
      .filter(({ assets }) => isReady || assets?.length)
      .map((integration) => ({
        title: integration.name,
        logo: integration.logo,
        isReady,
        assets: Object.entries(loans).flatMap(([assetId, loan]) => {
          const entry = isFrom(integration, loan) && integration.assets?.find(shows(loan));
          return entry ? [toView(assetId, loan, entry)] : [];
        }),
      }))
      .filter((view) => !isReady || view.assets.length > 0);
  },
);

const isFrom = (integration: Integration, loan: Loan): boolean =>
  Boolean(
    (integration.isFulcrum && loan.isFulcrum) ||
      (integration.isCompound && loan.isCompound) ||
      (integration.isChai && loan.isChai),
  );

/** Whether an entry tells how to show a loan. One that is known by what is lent counts even when it is disabled. */
const shows =
  (loan: Loan) =>
  ({ assetTicker, isDisabled }: DisplayEntry): boolean =>
    assetTicker !== undefined &&
    (assetTicker === loan.underlyingAssetTicker || (assetTicker === loan.assetTicker && !isDisabled));

/** The service's own figure counts; without one, what the user holds of the token. */
function toCurrency(
  supplied: string | undefined,
  held: string | undefined,
  asset: Asset | undefined,
  rate: Rate | undefined,
): string | undefined {
  if (!rate) return undefined;
  if (supplied) return convertValueToPrettyFiat(supplied, { decimals: 0 }, rate);
  return held && asset ? convertValueToPrettyFiat(held, asset, rate) : '0';
}
