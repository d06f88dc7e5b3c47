import { Success } from '~/components/organisms/Success';
import { exit } from '~/native/application';
import { translate } from '~/translations';

/** The only way on is a restart, after which the new password opens the wallet. */
export const ChangePasswordComplete = () => (
  <Success
    title={translate('success_pages.change_password_complete_title')}
    text={translate('success_pages.change_password_complete_msg')}
    buttonLabel={translate('success_pages.change_password_cta')}
    onClick={exit}
    buttonHook="restart-application-button"
    data-hook="complete-password-update-page"
  />
);
