/*
 * Offers two ways to buy an asset, by wire transfer or by card, and leads to the page for the
 * chosen one. The store supplies what is offered for the asset and how far the user's identity has
 * been checked. A wire transfer must pass the tier checks first, and a failed one ends in a dialog
 * instead of a page. Both ways then go through goTo, which puts the terms in between where they
 * must be approved.
 */
import { Chip } from '~/components/atoms/Chip';
import { connect } from '~/components/connect';
import type { SheetProps } from '~/components/molecules/Sheet';
import { SheetWithList } from '~/components/organisms/SheetWithList';
import { getAssetById } from '~/store/assets/selectors';
import { getKycDialog } from '~/store/kyc/dialogs';
import { getTier, isKycActionable } from '~/store/kyc/selectors';
import { pushPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { type Dialog, showDialog } from '~/store/notifications/actions';
import type { RootState } from '~/store/reducer';
import { getAssetBuySetting } from '~/store/remoteConfig/selectors';
import type { BuySetting } from '~/store/remoteConfig/settings';
import { getRequiredUserTierForWireTransferAssetId } from '~/store/userSpecificTiers/selectors';
import { getRequiredMinTier, isUserAllowed, isUserBlocked } from '~/store/userSpecificTiers/tiers';
import { translate } from '~/translations';

/** The identity tier that a wire transfer asks of everybody. */
const WIRE_TRANSFER_DEFAULT_TIER = 2;

type OwnProps = Pick<SheetProps, 'show' | 'onClose'> & {
  /** The asset to buy; empty while none is chosen. */
  readonly id: string;
};

/**
 * Taken from the terms page, so that only pages to which it can lead on are accepted here.
 */
type PurchasePage = PageProps<'PURCHASE_TOS'>['nextPage'];

type BuyMethodSheetProps = OwnProps & {
  /**
   * Read from the result of getAssetById without a check, so that selector must give an object
   * even for the empty id.
   */
  readonly assetName?: string;
  readonly setting: BuySetting;
  readonly kycTier: number;
  readonly isActionable: boolean;
  /** What was set for this user. */
  readonly userSpecificTier: number;
  readonly goTo: (page: PurchasePage, mustApproveTos: boolean) => void;
  readonly explain: (dialog: Dialog) => void;
};

/** How to buy an asset. A way that is not offered is grey, and leads nowhere. */
export const BuyMethodSheet = connect(
  (state: RootState, { id }: OwnProps) => ({
    assetName: getAssetById(id)(state).name,
    setting: getAssetBuySetting(id)(state),
    kycTier: getTier(state),
    isActionable: isKycActionable(state),
    userSpecificTier: getRequiredUserTierForWireTransferAssetId(id)(state),
  }),
  (dispatch) => ({
    // With terms to approve, the terms page is pushed and carries the real target along: for a
    // wire transfer, PURCHASE_TOS gets the WIRE_TRANSFER page as nextPage, and the same id.
    // Otherwise the target is pushed directly.
    goTo: (page: PurchasePage, mustApproveTos: boolean) =>
      dispatch(
        pushPage(
          mustApproveTos ? { name: 'PURCHASE_TOS', props: { id: page.props.id, nextPage: page } } : page,
        ),
      ),
    explain: (dialog: Dialog) => dispatch(showDialog(dialog)),
  }),
)(
  ({
    id,
    assetName,
    setting: { card = false, wire = false, tos },
    kycTier,
    isActionable,
    userSpecificTier,
    goTo,
    explain,
    ...others
  }: BuyMethodSheetProps) => {
    // The order matters. A way not offered ends at once, whatever the list does with clicks on a
    // disabled item. A blocked user is told so before the tiers are compared, and is thus not sent
    // to raise a tier in vain. Only who passes both checks gets to the purchase.
    const goToWirePurchase = () => {
      if (!wire) return;
      const requiredTier = getRequiredMinTier(WIRE_TRANSFER_DEFAULT_TIER, userSpecificTier);
      if (isUserBlocked(requiredTier)) explain(userBlockedDialog(assetName));
      else if (!isUserAllowed(kycTier, requiredTier)) explain(getKycDialog(isActionable, requiredTier));
      else goTo({ name: 'WIRE_TRANSFER', props: { id } }, Boolean(tos));
    };
    // Asks for no tier here, unlike the wire transfer; it depends only on the card being offered.
    const goToCreditCardPurchase = () => {
      if (card) goTo({ name: 'FIAT_PURCHASE', props: { id } }, Boolean(tos));
    };
    return (
      <SheetWithList
        title={translate('buy_asset.buy_method_sheet.title')}
        data-hook="buy-method-sheet"
        items={[
          {
            title: translate('buy_asset.buy_method_sheet.wire'),
            leadingIcon: 'account_balance',
            disabled: !wire,
            onClick: goToWirePurchase,
            trailingNode: (
              <Chip fontSize="sizeSmall" noRipple style={{ overflowWrap: 'normal' }}>
                {translate('buy_asset.buy_method_sheet.suggested')}
              </Chip>
            ),
          },
          {
            title: translate('buy_asset.buy_method_sheet.card'),
            leadingIcon: 'credit_card',
            disabled: !card,
            onClick: goToCreditCardPurchase,
          },
        ]}
        {...others}
      />
    );
  },
);

/**
 * Takes an undefined name too, since the store may not know one, and hands it to the translation
 * as it is.
 */
const userBlockedDialog = (assetName: string | undefined): Dialog => ({
  variant: 'info',
  title: translate('wire_transfer.user_blocked.title'),
  text: translate('wire_transfer.user_blocked.text', { assetName }),
  safeButton: { text: 'close' },
});
