/*
 * Shows a notice and the password form, and turns a submitted password into a vault, a wallet and
 * a new page stack. The form knows nothing of the store: its container supplies createWallet,
 * which runs these steps strictly in turn under a loader.
 */
import { Flex } from '~/components/atoms/Flex';
import { connect } from '~/components/connect';
import { Alert } from '~/components/molecules/Alert';
import { AppBar } from '~/components/molecules/AppBar';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { getPreferredLanguage } from '~/native/globalization';
import { popPage, resetPageStack } from '~/store/navigator/actions';
import { underLoader } from '~/store/notifications/outcomes';
import { report } from '~/store/shared/supervisor';
import { createVault } from '~/store/vault/actions';
import { initWallet } from '~/store/wallets/actions';
import { translate } from '~/translations';
import { CreatePasswordForm } from './CreatePasswordForm';

const Content = styled(Flex)`
  flex: none;
  gap: 16px;
  padding: 16px;
`;

const CreatePasswordFormContainer = connect(null, (dispatch) => ({
  /** The page changes before the loader goes: links wait for both. */
  createWallet: (password: string) =>
    void underLoader(dispatch, async () => {
      // Awaited before the wallet is set up with the same password. If this fails, neither the
      // wallet nor the change of page is attempted, and the user remains on the form.
      await dispatch(createVault(password, getPreferredLanguage().value));
      await dispatch(initWallet(password));
      // The last page of the list lies on top: the backup prompt comes first, and closing it
      // uncovers the assets. The reset also removes this form from the way back.
      dispatch(resetPageStack([{ name: 'YOUR_ASSETS' }, { name: 'BACKUP_PROMPT' }]));
    }).catch(report),
}))(CreatePasswordForm);

type CreateNewWalletPageProps = { readonly onGoBackClick: () => void };

/** Where a new wallet is made, and with it the password that seals it. */
export const CreateNewWalletPage = connect(null, (dispatch) => ({
  onGoBackClick: () => void dispatch(popPage()),
}))(({ onGoBackClick }: CreateNewWalletPageProps) => (
  <FlexTemplate
    appBar={
      <AppBar leftIcons={[{ icon: 'chevron_left', onClick: onGoBackClick }]}>
        {translate('create_new_wallet.page_title')}
      </AppBar>
    }
    data-hook="create-new-wallet-page"
  >
    <Content>
      <Alert data-hook="create-new-wallet-alert">{translate('create_new_wallet.message')}</Alert>
      <CreatePasswordFormContainer />
    </Content>
  </FlexTemplate>
));
