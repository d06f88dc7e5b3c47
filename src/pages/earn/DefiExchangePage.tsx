/*
 * Lists the lending services with their assets and leads from a pressed asset to the swap page.
 * The integrations come from the store through a selector, and an updater runs between mounting
 * and unmounting. DefiList only draws what it is given and passes onAssetClick down to the cards,
 * so it can be used without the page. A card answers with a DefiSelection, which the container
 * turns into the props of TOKEN_SWAP.
 */
import { type ComponentProps, useEffect } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { asIcon, Icon } from '~/components/atoms/Icon/Icon';
import { Subtitle } from '~/components/atoms/Subtitle';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { TradingWalletCardLoader } from '~/components/organisms/TradingWallet/loaders';
import { styled } from '~/components/styled';
import { MainPageTemplate } from '~/components/templates/MainPageTemplate';
import { colors } from '~/components/theme/colors';
import { startLoansUpdater, stopLoansUpdater } from '~/store/defiExchange/actions';
import { getActiveIntegrationsWithAssets, type IntegrationView } from '~/store/defiExchange/selectors';
import { pushPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';
import { DefiListCard, type DefiSelection } from './DefiListCard';

const Page = styled(MainPageTemplate)`
  background-color: ${colors.white};
`;

/**
 * Used twice, one inside the other. The inner one sets its padding to 0, or the cards would stand
 * 16px from the edge instead of 8px.
 */
const Column = styled(Flex)`
  gap: 8px;
  padding: 8px;
`;

const Header = styled(Flex)`
  gap: 8px;
  padding: 8px 8px 0;
`;

const Title = styled(Subtitle)`
  margin: 0;
`;

type DefiListProps = Omit<ComponentProps<typeof Column>, 'children'> & {
  /**
   * The title serves as the React key, so two services must not share one. While isReady is false,
   * a service keeps its header and shows three loaders in place of its assets.
   */
  readonly integrations: readonly IntegrationView[];
  readonly onAssetClick: (selection: DefiSelection) => void;
};

/** The lending services, each with what can be lent there. */
export const DefiList = ({ integrations, onAssetClick, ...others }: DefiListProps) => (
  <Column {...others}>
    {integrations.map(({ title, logo, isReady, assets }) => (
      <Column key={title} style={{ padding: 0 }}>
        <Header direction="row" alignItems="center">
          <Icon icon={asIcon(logo || 'data:')} color="ink" fontSize="sizeIconLarge" />
          <Title color="ink" fontWeight="weightBold">
            {title}
          </Title>
        </Header>
        {isReady
          ? assets.map((loan) => (
              <DefiListCard
                key={loan.assetId}
                loan={loan}
                onAssetClick={onAssetClick}
                data-hook={`asset-loan-list-card-${loan.assetTicker}`}
              />
            ))
          : [0, 1, 2].map((place) => <TradingWalletCardLoader key={place} />)}
      </Column>
    ))}
  </Column>
);

type DefiExchangePageProps = DefiListProps & {
  readonly onBack: () => void;
  /** Keeps the rates current as long as the page is shown. */
  readonly startUpdater: () => void;
  readonly stopUpdater: () => void;
};

/** Where money is lent to outside services. */
const DefiExchangePage = ({
  integrations,
  onAssetClick,
  onBack,
  startUpdater,
  stopUpdater,
}: DefiExchangePageProps) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page is shown.
  useEffect(() => {
    startUpdater();
    // React calls this when the page goes away. Without it the updater would not be stopped here
    // and could run on behind other pages.
    return stopUpdater;
  }, []);
  return (
    <Page
      data-hook="defi-exchange-page"
      appBar={
        <AppBar
          title={translate('defi_exchange.title')}
          leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}
        />
      }
    >
      <DefiList integrations={integrations} onAssetClick={onAssetClick} />
    </Page>
  );
};

export const DefiExchangePageContainer = connect(
  (state: RootState) => ({ integrations: getActiveIntegrationsWithAssets(state) }),
  (dispatch) => ({
    startUpdater: () => dispatch(startLoansUpdater()),
    // The braces drop the result of dispatch, as the prop promises to return nothing.
    stopUpdater: () => {
      dispatch(stopLoansUpdater());
    },
    // Buying and selling keep the same pair: the token that earns is the base and its underlying
    // asset the quote. Only isBuyingAsset tells the directions apart, so swapping the two ids as
    // well would turn the trade round twice.
    onAssetClick: ({ assetId, underlyingAssetId, isBuyingAsset }: DefiSelection) =>
      dispatch(
        pushPage({
          name: 'TOKEN_SWAP',
          props: { baseAssetId: assetId, quoteAssetId: underlyingAssetId, isBuyingAsset },
        }),
      ),
    // Goes to the exchange by name instead of popping, so it leads there wherever the user came
    // from.
    onBack: () => dispatch(pushPage({ name: 'EXCHANGE_MAIN' })),
  }),
)(DefiExchangePage);
