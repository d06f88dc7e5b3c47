/*
 * Puts a choice between two authorization actions to the user and dispatches the chosen one. The
 * handlers come from connect, which reads no state here, and go straight to the buttons of Info;
 * the page keeps nothing itself.
 */
import { connect } from '~/components/connect';
import { Info } from '~/components/organisms/Info';
import { popPage } from '~/store/navigator/actions';
import {
  fillInAuthAutomatically,
  skipAuthorizationToken,
} from '~/store/ui/newTransaction/authorizationActions';
import { translate } from '~/translations';

type RCUserVerifiedProps = {
  readonly onFillInAutomatically: () => void;
  readonly onSkipAuthorizationCode: () => void;
  readonly onDoNotFill: () => void;
};

/** The recipient is a token sale that knows the user, and wants its own word on them with the payment. */
export const RCUserVerified = connect(null, (dispatch) => ({
  // The creator is called at the click, so each click dispatches a fresh action.
  onFillInAutomatically: () => void dispatch(fillInAuthAutomatically()),
  onSkipAuthorizationCode: () => void dispatch(skipAuthorizationToken()),
  // Serves the close button. Skipping is an answer of its own and goes through
  // onSkipAuthorizationCode, while this just leaves the page.
  onDoNotFill: () => void dispatch(popPage()),
}))(({ onFillInAutomatically, onSkipAuthorizationCode, onDoNotFill }: RCUserVerifiedProps) => (
  <Info
    hasCloseButton
    onClose={onDoNotFill}
    mainCtaLabel={translate('ico_user_verified.cta')}
    onMainCtaClick={onFillInAutomatically}
    hasSecondaryCta
    secondaryCtaLabel={translate('ico_user_verified.secondary_cta')}
    onSecondaryCtaClick={onSkipAuthorizationCode}
  >
    <h3>{translate('ico_user_verified.text')}</h3>
    <p>{translate('ico_user_verified.secondary_text')}</p>
  </Info>
));
