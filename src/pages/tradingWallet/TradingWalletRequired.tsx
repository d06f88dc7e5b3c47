/*
 * Tells the user that a trading wallet is needed, and offers to go to the exchange page or back.
 * It reads no state; its two buttons are bound to navigation actions alone.
 */
import { connect } from '~/components/connect';
import { asTitle } from '~/components/focus';
import { Info } from '~/components/organisms/Info';
import { popPage, pushPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

type TradingWalletRequiredProps = {
  readonly goToTradingWallet: () => void;
  readonly goBack: () => void;
};

/** Stands before an order of somebody who has no trading wallet. */
export const TradingWalletRequired = connect(null, (dispatch) => ({
  // Pushes the exchange page on top of this one, whereas the similar dialog of the deposit page
  // resets the whole stack. The active prop has the same value in both places.
  goToTradingWallet: () => dispatch(pushPage({ name: 'EXCHANGE_MAIN', props: { active: 1 } })),
  goBack: () => dispatch(popPage()),
}))(({ goToTradingWallet, goBack }: TradingWalletRequiredProps) => (
  <Info
    hasCloseButton={false}
    mainCtaLabel={translate('shared.proceed')}
    onMainCtaClick={goToTradingWallet}
    hasSecondaryCta
    secondaryCtaLabel={translate('shared.not_now')}
    onSecondaryCtaClick={goBack}
  >
    <p {...asTitle}>{translate('exchange.trading_wallet_banner.content')}</p>
  </Info>
));
