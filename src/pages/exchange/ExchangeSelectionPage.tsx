/*
 * Offers three kinds of market and opens the one that is tapped. Mounting calls onInit, which
 * requests pairs and loans; the state then decides which cards are enabled and which icons they
 * show. The merge step at the end turns each enabled flag into a click handler that either opens a
 * page or shows a snackbar. The view itself therefore knows nothing of that choice.
 */
import { useEffect } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { connect } from '~/components/connect';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { getLoansRequest } from '~/store/assets/actions';
import { getActiveDefiIntegrations } from '~/store/defiExchange/selectors';
import { getPairsRequest } from '~/store/exchange/actions';
import { getAllListedAssetImages, getPairsByType } from '~/store/exchange/selectors';
import { pushPage } from '~/store/navigator/actions';
import { addSnackbar } from '~/store/notifications/actions';
import type { RootState } from '~/store/reducer';
import { getFeatureFlag } from '~/store/remoteConfig/selectors';
import type { Dispatch } from '~/store/shared/requests';
import { translate } from '~/translations';
import { ExchangeSelectionCard } from './ExchangeSelectionCard';

/**
 * Grows with the cards but fills at least the height of its parent, so the background leaves no
 * gap below a short list.
 */
const Column = styled(Flex)`
  gap: 16px;
  min-height: 100%;
  padding: 16px;
  background-color: ${colors.ink100};
`;

/**
 * An entry is undefined where an asset has no picture; the card still keeps a place for it.
 */
type Icons = readonly (string | undefined)[];
/**
 * The icons may be left out, and the card then shows none. The enabled flags are required, because
 * a card that is not told otherwise counts as enabled.
 */
type ExchangeSelectionPageProps = {
  readonly hybridIcons?: Icons;
  readonly securitiesIcons?: Icons;
  readonly defiIcons?: Icons;
  readonly hybridEnabled: boolean;
  readonly securitiesEnabled: boolean;
  readonly defiEnabled: boolean;
  readonly onHybridClick: () => void;
  readonly onSecuritiesClick: () => void;
  readonly onDefiClick: () => void;
  /** Reads what the cards tell of. */
  readonly onInit: () => void;
};

/** The kinds of market to choose from. One that has nothing to trade yet says so. */
export function ExchangeSelection({
  hybridIcons,
  securitiesIcons,
  defiIcons,
  hybridEnabled,
  securitiesEnabled,
  defiEnabled,
  onHybridClick,
  onSecuritiesClick,
  onDefiClick,
  onInit,
}: ExchangeSelectionPageProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page is shown.
  useEffect(onInit, []);
  return (
    <Column flex="1 0 auto">
      <ExchangeSelectionCard
        type="hybrid"
        icons={hybridIcons}
        enabled={hybridEnabled}
        onClick={onHybridClick}
        data-hook="hybrid-card"
      />
      <ExchangeSelectionCard
        type="defi"
        icons={defiIcons}
        enabled={defiEnabled}
        onClick={onDefiClick}
        data-hook="defi-card"
      />
      <ExchangeSelectionCard
        type="security"
        icons={securitiesIcons}
        enabled={securitiesEnabled}
        onClick={onSecuritiesClick}
        data-hook="securities-card"
      />
    </Column>
  );
}

/**
 * The selectors are made once at load and reused for each state change. The hybrid card shows
 * images of utility and security assets, the security card of security assets only.
 */
const getHybridIcons = getAllListedAssetImages('hybrid', ['utility', 'security']);
const getSecuritiesIcons = getAllListedAssetImages('security', ['security']);
/**
 * Whether a card is enabled follows from its pairs and not from its icons, so a market with pairs
 * but no images can still be opened.
 */
const getHybridPairs = getPairsByType('hybrid');
const getSecurityPairs = getPairsByType('security');

export const ExchangeSelectionPage = connect(
  (state: RootState) => {
    // Read once for both uses below. With the feature flag on but no active integration, the DeFi
    // card still stays disabled.
    const integrations = getActiveDefiIntegrations(state);
    return {
      hybridIcons: getHybridIcons(state),
      securitiesIcons: getSecuritiesIcons(state),
      defiIcons: integrations.map(({ logo }) => logo),
      hybridEnabled: getHybridPairs(state).length > 0,
      securitiesEnabled: getSecurityPairs(state).length > 0,
      defiEnabled: getFeatureFlag('isDefiExchangeActive')(state) && integrations.length > 0,
    };
  },
  (dispatch: Dispatch) => ({
    // The braces matter: the view passes this function straight to useEffect, and React would take
    // a returned value for a cleanup function.
    onInit: () => {
      dispatch(getPairsRequest());
      dispatch(getLoansRequest({ isCompoundPresent: true, isFulcrumPresent: true, isChaiPresent: true }));
    },
    open: (type: 'hybrid' | 'security') => dispatch(pushPage({ name: 'EXCHANGE', props: { type } })),
    openDefi: () => dispatch(pushPage({ name: 'DEFI_EXCHANGE' })),
    // The market's translated title is put into a translated sentence, so one message serves all
    // three kinds.
    sayComingSoon: (type: 'hybrid' | 'security' | 'defi') =>
      dispatch(
        addSnackbar(
          translate('exchange.selection.coming_soon_snackbar', {
            exchange_type: translate(`exchange.selection.${type}.title`),
          }),
        ),
      ),
  }),
  (state, { onInit, open, openDefi, sayComingSoon }) => ({
    ...state,
    onInit,
    // A disabled card stays clickable. With no hybrid pairs in the state a tap shows the snackbar;
    // once the first pair has arrived, the same tap opens the market.
    onHybridClick: () => (state.hybridEnabled ? open('hybrid') : sayComingSoon('hybrid')),
    onSecuritiesClick: () => (state.securitiesEnabled ? open('security') : sayComingSoon('security')),
    onDefiClick: () => (state.defiEnabled ? openDefi() : sayComingSoon('defi')),
  }),
)(ExchangeSelection);
