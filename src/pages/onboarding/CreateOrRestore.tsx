/*
 * Offers to create or restore a wallet, or to unlock one that the state already knows of. Creating
 * and restoring both pass through the terms, while unlocking skips them and first makes sure that
 * the key store is loaded. The state and the vault are asked separately, as the state can tell of
 * a wallet that the vault does not hold in memory.
 */
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { connect } from '~/components/connect';
import { asTitle } from '~/components/focus';
import { styled } from '~/components/styled';
import { FullTemplate } from '~/components/templates/FullTemplate';
import { pushPage } from '~/store/navigator/actions';
import type { Page } from '~/store/navigator/pageProps';
import type { RootState } from '~/store/reducer';
import type { Dispatch } from '~/store/shared/requests';
import { loadKeyStore } from '~/store/ui/boot';
import { clearVault } from '~/store/vault/actions';
import { isInitialized } from '~/store/vault/selectors';
import { translate } from '~/translations';
import { vault } from '~/wallet/vault';
import logo from './logo.svg';

const Logo = styled.img`
  width: 40%;
  max-height: 30vh;
`;

const Claim = styled.p`
  margin: 16px 16px 0;
  font-size: 1.2rem;
  line-height: 1.3;
`;

/**
 * A percentage in a margin is measured against the width of the container, hence the second limit
 * by height.
 */
const Buttons = styled(Flex)`
  gap: 24px;
  width: 90%;
  /* Less where the screen is low. */
  margin-top: min(20%, 12vh);
`;

type CreateOrRestoreProps = {
  readonly walletExists: boolean;
  readonly onCreate: () => void;
  readonly onRestore: () => void;
  readonly onUnlock: () => void;
};

/** The first page of a device without a wallet. */
export const CreateOrRestore = connect(
  (state: RootState) => ({ walletExists: isInitialized(state) }),
  (dispatch) => {
    // Builds a handler and dispatches nothing yet. A press opens the terms, and only agreeing
    // there pushes the next page. Both are pushed, so from CREATE_WALLET the way back leads to the
    // terms and then here.
    const agreeAndOpen = (next: Page) => () =>
      dispatch(pushPage({ name: 'TERMS', props: { onAgree: () => dispatch(pushPage(next)) } }));
    return {
      onCreate: agreeAndOpen({ name: 'CREATE_WALLET' }),
      onRestore: agreeAndOpen({ name: 'RESTORE_PHRASE' }),
      onUnlock: () => openUnlock(dispatch),
    };
  },
)(({ onRestore, ...others }: CreateOrRestoreProps) => (
  <FullTemplate color="white" data-hook="create-or-restore-page">
    <Logo src={logo} alt="logo" />
    <Claim {...asTitle}>{translate('shared.zorva_claim')}</Claim>
    <Buttons>
      <CreateOrUnlockButton {...others} />
      <Button fullWidth variant="outlineWhite" onClick={onRestore} data-hook="restore-button">
        {translate('create_or_restore.restore')}
      </Button>
    </Buttons>
  </FullTemplate>
));

/**
 * One place for two buttons: an existing wallet hides the offer to create another. Restoring is
 * drawn apart from this and stays on offer in both cases.
 */
const CreateOrUnlockButton = ({
  walletExists,
  onCreate,
  onUnlock,
}: Omit<CreateOrRestoreProps, 'onRestore'>) =>
  walletExists ? (
    <Button fullWidth onClick={onUnlock} data-hook="unlock_your_wallet-button">
      {translate('create_or_restore.unlock_your_wallet')}
    </Button>
  ) : (
    <Button fullWidth onClick={onCreate} data-hook="create-new-wallet-button">
      {translate('create_or_restore.create_new_wallet')}
    </Button>
  );

/** The key store that the state tells of could not be loaded at the start. Perhaps it can be now. */
async function openUnlock(dispatch: Dispatch): Promise<void> {
  // A vault that is already initialized is not loaded again. Otherwise the outcome of the new
  // attempt decides where to go.
  const keyStore = vault.isInitialized() ? 'loaded' : await loadKeyStore();
  // Only a missing store clears the vault's record. Every other outcome leads to the error page
  // and leaves that record alone, so a store that merely could not be read is not taken for one
  // that is gone.
  if (keyStore === 'loaded') dispatch(pushPage({ name: 'UNLOCK_WALLET' }));
  else if (keyStore === 'missing') dispatch(clearVault());
  else dispatch(pushPage({ name: 'STORAGE_ERROR' }));
}
