import { connect } from '~/components/connect';
import { Info } from '~/components/organisms/Info';
import { popPage } from '~/store/navigator/actions';
import type { Action } from '~/store/shared/actions';
import {
  fillInAuthAutomatically,
  proceedToKyc,
  skipAuthorizationToken,
  skipKycAndAuthorizationToken,
} from '~/store/ui/newTransaction/authorizationActions';
import { type TranslationKey, translate } from '~/translations';

type Asking = {
  readonly title: TranslationKey;
  readonly text: TranslationKey;
  readonly main: readonly [label: TranslationKey, answer: () => Action];
  readonly secondary: readonly [label: TranslationKey, answer: () => Action];
};

type Handlers = Readonly<Record<'onMain' | 'onSecondary' | 'onClose', () => void>>;

/** A token sale asks for something before it takes a payment. The workflow that has opened the page hears the answer. */
const authorizationPage = ({ title, text, main, secondary }: Asking) =>
  connect(null, (dispatch) => ({
    onMain: () => void dispatch(main[1]()),
    onSecondary: () => void dispatch(secondary[1]()),
    onClose: () => void dispatch(popPage()),
  }))(({ onMain, onSecondary, onClose }: Handlers) => (
    <Info
      hasCloseButton
      onClose={onClose}
      mainCtaLabel={translate(main[0])}
      onMainCtaClick={onMain}
      hasSecondaryCta
      secondaryCtaLabel={translate(secondary[0])}
      onSecondaryCtaClick={onSecondary}
    >
      <h3>{translate(title)}</h3>
      <p>{translate(text)}</p>
    </Info>
  ));

/** The sale does not know the user. */
export const RCUserNotVerified = authorizationPage({
  title: 'ico_user_unverified.text_alt',
  text: 'ico_user_unverified.secondary_text_alt',
  main: ['ico_user_unverified.cta_alt', proceedToKyc],
  secondary: ['ico_user_unverified.secondary_cta_alt', skipKycAndAuthorizationToken],
});

/** The sale knows the user, and wants its own word on them with the payment. */
export const RCUserVerified = authorizationPage({
  title: 'ico_user_verified.text',
  text: 'ico_user_verified.secondary_text',
  main: ['ico_user_verified.cta', fillInAuthAutomatically],
  secondary: ['ico_user_verified.secondary_cta', skipAuthorizationToken],
});
