import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Heading } from '~/components/atoms/Heading';
import { Icon } from '~/components/atoms/Icon/Icon';
import { ClassicFullTemplate } from '~/components/templates/ClassicFullTemplate';
import { exit } from '~/native/application';
import { translate } from '~/translations';

/** The only way on is a restart, after which the new password opens the wallet. */
export const ChangePasswordComplete = () => (
  <ClassicFullTemplate
    className="info-page"
    callToAction={
      <Button fullWidth onClick={exit} data-hook="restart-application-button">
        {translate('success_pages.change_password_cta')}
      </Button>
    }
    style={{ userSelect: 'none' }}
    data-hook="complete-password-update-page"
  >
    <Icon icon="check_circle" color="primary" style={{ width: 60, height: 60 }} />
    <Heading level={5} color="white">
      {translate('success_pages.change_password_complete_title')}
    </Heading>
    <Body color="white">{translate('success_pages.change_password_complete_msg')}</Body>
  </ClassicFullTemplate>
);
