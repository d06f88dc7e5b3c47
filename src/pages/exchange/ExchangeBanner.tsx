/*
 * Chooses the one banner that stands above the exchange. findBanner tries the cases in order of
 * urgency and always returns one, so the list handed to NotificationBanner has exactly one entry.
 * The buttons only call what the props supply.
 */
import type { BannerProps } from '~/components/molecules/Banner';
import { NotificationBanner } from '~/components/organisms/NotificationBanner/NotificationBanner';
import { translate } from '~/translations';

type ExchangeBannerProps = {
  readonly isAppOffline: boolean;
  /** Bundles of QIR are for sale. */
  readonly showGetQir: boolean;
  readonly showTradingWalletBanner: boolean;
  readonly onGetQirClick: () => void;
  readonly onInfoClick: () => void;
  readonly onTradingWalletBannerClick: () => void;
};

/** What stands between the user and trading, the most important thing alone. */
export const ExchangeBanner = (props: ExchangeBannerProps) => (
  <NotificationBanner notifications={[findBanner(props)]} style={{ paddingBottom: 8 }} />
);

function findBanner({
  isAppOffline,
  showGetQir,
  showTradingWalletBanner,
  onGetQirClick,
  onInfoClick,
  onTradingWalletBannerClick,
}: ExchangeBannerProps): BannerProps {
  // The order is the priority: while offline, the trading wallet's banner is held back even if it
  // is due, and its button with it.
  if (isAppOffline) return makeUnreachable();
  if (showTradingWalletBanner)
    return {
      content: translate('exchange.trading_wallet_banner.content'),
      icon: 'wallet',
      buttons: [
        {
          text: translate('exchange.trading_wallet_banner.button'),
          onClick: onTradingWalletBannerClick,
          'data-hook': 'proceed-button',
        },
      ],
    };
  const getQir = {
    text: translate('exchange.trading_wallet.get_qir'),
    onClick: onGetQirClick,
    'data-hook': 'get-qir-button',
  };
  // The case that remains when nothing is urgent. It has one button, or two while showGetQir is
  // set.
  return {
    content: translate('exchange.quick_qir_purchase.fee_info_banner'),
    icon: 'info',
    buttons: [
      { text: translate('shared.learn_more'), onClick: onInfoClick },
      ...(showGetQir ? [getQir] : []),
    ],
  };
}

/** The exchange does not answer: what is shown is what it has told last. */
export const UnreachableBanner = () => <NotificationBanner notifications={[makeUnreachable()]} />;

/**
 * Shared by findBanner and UnreachableBanner, so both say the same; as a function it translates at
 * each rendering.
 */
const makeUnreachable = (): BannerProps => ({
  title: translate('exchange.unreachable.title'),
  content: translate('exchange.unreachable.body'),
  icon: 'priority_high',
});
