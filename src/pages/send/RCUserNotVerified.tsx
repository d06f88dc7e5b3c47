/*
 * Shows a page with two answers and a way out, and turns each into one store action. connect gets
 * null instead of a state selector, so the page reads nothing from the store; it only dispatches,
 * through three handlers that the page hands to Info.
 */
import { connect } from '~/components/connect';
import { Info } from '~/components/organisms/Info';
import { popPage } from '~/store/navigator/actions';
import { proceedToKyc, skipKycAndAuthorizationToken } from '~/store/ui/newTransaction/authorizationActions';
import { translate } from '~/translations';

type RCUserNotVerifiedProps = {
  readonly onGoToActivationProcedure: () => void;
  readonly onSkipAuthorizationCode: () => void;
  readonly onClose: () => void;
};

/** The recipient is a token sale that does not know the user. */
export const RCUserNotVerified = connect(null, (dispatch) => ({
  // void drops what dispatch returns, so the handler has no result to wait for.
  onGoToActivationProcedure: () => void dispatch(proceedToKyc()),
  onSkipAuthorizationCode: () => void dispatch(skipKycAndAuthorizationToken()),
  // Closing dispatches neither answer, only the pop.
  onClose: () => void dispatch(popPage()),
}))(({ onGoToActivationProcedure, onSkipAuthorizationCode, onClose }: RCUserNotVerifiedProps) => (
  <Info
    hasCloseButton
    onClose={onClose}
    mainCtaLabel={translate('ico_user_unverified.cta_alt')}
    onMainCtaClick={onGoToActivationProcedure}
    hasSecondaryCta
    secondaryCtaLabel={translate('ico_user_unverified.secondary_cta_alt')}
    onSecondaryCtaClick={onSkipAuthorizationCode}
  >
    <h3>{translate('ico_user_unverified.text_alt')}</h3>
    <p>{translate('ico_user_unverified.secondary_text_alt')}</p>
  </Info>
));
