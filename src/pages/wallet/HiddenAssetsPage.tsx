/*
 * Lists the hidden assets on cards that can bring them back, or shows the empty state when there
 * are none. Rows and currency come from the store, and the cards' handlers go back to it as
 * actions. Bringing an asset back has two stages: the start leads to a snackbar, and the end
 * dispatches the change itself.
 */
import { connect } from '~/components/connect';
import { useFirstCall } from '~/components/hooks/useFirstCall';
import { AppBar } from '~/components/molecules/AppBar';
import { CARD_HEIGHT, CARD_MARGIN } from '~/components/molecules/HoldingRow';
import { LongList } from '~/components/molecules/LongList';
import { styled } from '~/components/styled';
import { MainPageTemplate } from '~/components/templates/MainPageTemplate';
import { colors } from '~/components/theme/colors';
import type { Blockchain } from '~/lib/asset';
import { getCurrency } from '~/store/assets/selectors';
import { popPage, pushPage } from '~/store/navigator/actions';
import { DISMISS_DURATION } from '~/store/notifications/actions';
import type { BalanceRow } from '~/store/personalBalances/formatBalances';
import { getHiddenAssets } from '~/store/personalBalances/rows';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';
import { HiddenAssetCard } from './HiddenAssetCard';
import { HiddenAssetsEmptyState } from './HiddenAssetsEmptyState';
import { assetShownSnackbar, showAsset } from './visibility';

const List = styled(LongList)`
  padding: 8px 8px 0;
`;

/**
 * The component takes out the props it uses itself and spreads the rest on each card as
 * `cardHandlers`. A prop added here therefore reaches the cards too, unless it is taken out by
 * name.
 */
type HiddenAssetsPageProps = {
  readonly hiddenAssets: readonly BalanceRow[];
  /** The reference currency. */
  readonly currency: string;
  readonly onBack: () => void;
  readonly onAssetClick: (blockchain: Blockchain, address: string) => void;
  /** Assets that come back in quick succession count as one. */
  readonly onAssetsShown: () => void;
  /**
   * The counterpart of the start handler, which is not a prop: the component makes it from
   * `onAssetsShown`.
   */
  readonly onAssetShowEnd: (blockchain: Blockchain, address: string) => void;
};

/** What the wallet page does not list, and the way back there. */
export const HiddenAssetsPage = connect(
  (state: RootState) => ({ hiddenAssets: getHiddenAssets(state), currency: getCurrency(state) }),
  (dispatch) => ({
    onBack: () => dispatch(popPage()),
    onAssetClick: (blockchain: Blockchain, address: string) =>
      dispatch(pushPage({ name: 'ASSET_DETAILS', props: { blockchain, address } })),
    onAssetsShown: () => dispatch(assetShownSnackbar()),
    // The dispatch that makes the asset visible again. It belongs to the end and not the start, so
    // that the row is still in `hiddenAssets` while its card is leaving.
    onAssetShowEnd: (blockchain: Blockchain, address: string) => dispatch(showAsset(blockchain, address)),
  }),
)(({ hiddenAssets, currency, onBack, onAssetsShown, ...cardHandlers }: HiddenAssetsPageProps) => {
  // One wrapper for the whole page, handed to each card. With one per card, two assets shown
  // within DISMISS_DURATION could not count as one.
  const onAssetShowStart = useFirstCall(onAssetsShown, DISMISS_DURATION);
  return (
    <MainPageTemplate
      navBar={null}
      appBar={
        <AppBar
          title={translate('hidden_assets.title')}
          leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}
        />
      }
      style={{ backgroundColor: colors.ink100 }}
      data-hook="hidden-assets-page"
    >
      {hiddenAssets.length === 0 ? (
        <HiddenAssetsEmptyState />
      ) : (
        <List rowHeight={CARD_HEIGHT + CARD_MARGIN}>
          {hiddenAssets.map((balance) => (
            <HiddenAssetCard
              key={balance.id}
              balance={balance}
              currency={currency}
              onAssetShowStart={onAssetShowStart}
              {...cardHandlers}
            />
          ))}
        </List>
      )}
    </MainPageTemplate>
  );
});
