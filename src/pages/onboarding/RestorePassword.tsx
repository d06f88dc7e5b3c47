/*
 * Frames the password form with a title and a way back. The restoring itself comes in as a
 * function among the page's props: the accepted password goes straight to restoreWallet, and this
 * page neither keeps it nor waits for a result.
 */
import { Body } from '~/components/atoms/Body';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { ClassicPageTemplate } from '~/components/templates/ClassicPageTemplate';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { translate } from '~/translations';
import { PasswordForm } from './PasswordForm';

/**
 * Only onBack is made here; restoreWallet must come from whoever opens the page.
 */
type RestorePasswordProps = PageProps<'RESTORE_PASSWORD'> & { readonly onBack: () => void };

/** Takes the password that will seal the restored wallet. */
export const RestorePassword = connect(null, (dispatch) => ({ onBack: () => void dispatch(popPage()) }))(
  ({ restoreWallet, onBack }: RestorePasswordProps) => (
    <ClassicPageTemplate
      appBar={
        <AppBar leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}>
          {translate('restore_password.title')}
        </AppBar>
      }
      data-hook="restore-password-page"
    >
      <Body mt="0">{translate('restore_password.set_password')}</Body>
      <PasswordForm onSubmit={restoreWallet} />
    </ClassicPageTemplate>
  ),
);
