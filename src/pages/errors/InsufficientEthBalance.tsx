/*
 * Shows an information page with two ways out, which connect supplies as onOk and onClose. Whoever
 * opens it may pass other texts; translations replace a main text or main label that is missing or
 * empty, while the second paragraph and the second button appear only when given.
 */
import { connect } from '~/components/connect';
import { asTitle } from '~/components/focus';
import { Info } from '~/components/organisms/Info';
import { ETHEREUM } from '~/lib/asset';
import { popPage, replacePage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { translate } from '~/translations';

type InsufficientEthBalanceProps = PageProps<'INSUFFICIENT_ETH_BALANCE'> & {
  readonly onOk: () => void;
  readonly onClose: () => void;
};

/** The wallet holds too little Ether to pay for a transaction, and may receive some. */
export const InsufficientEthBalance = connect(null, (dispatch) => ({
  // Replaces this page instead of pushing another, so going back from the receiving page does not
  // return to the warning.
  onOk: () => dispatch(replacePage({ name: 'RECEIVE', props: { blockchain: ETHEREUM } })),
  onClose: () => dispatch(popPage()),
}))(
  ({ text, secondaryText, mainCtaLabel, secondaryCtaLabel, onOk, onClose }: InsufficientEthBalanceProps) => (
    <Info
      hasCloseButton
      onClose={onClose}
      mainCtaLabel={mainCtaLabel || translate('insufficient_balance.cta')}
      onMainCtaClick={onOk}
      hasSecondaryCta={Boolean(secondaryCtaLabel)}
      secondaryCtaLabel={secondaryCtaLabel}
      onSecondaryCtaClick={onClose}
    >
      <p {...asTitle}>{text || translate('insufficient_balance.main')}</p>
      {secondaryText && <p>{secondaryText}</p>}
    </Info>
  ),
);
