/*
 * Shows the address for one blockchain and lets the user copy or share it. The address is read
 * from the store on each change, and both actions report their outcome in a snackbar. A successful
 * copy also closes the page, whereas sharing leaves it open.
 */
import { useSelector, useStore } from 'react-redux';
import { useWhileOpen } from '~/components/hooks/useWhileOpen';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { type Blockchain, ETHEREUM, PBTC } from '~/lib/asset';
import { toChecksumAddress } from '~/lib/ethereumAddress';
import { copy } from '~/native/clipboard';
import { share } from '~/native/share';
import type { ApplicationStore } from '~/store/configure';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { addSnackbar, WARNING } from '~/store/notifications/actions';
import { getPbtcDepositAddress } from '~/store/ptokens/selectors';
import type { RootState } from '~/store/reducer';
import { getAddress } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { AddressDialog } from './AddressDialog';

/** Shows where the wallet receives on a blockchain. */
export function ReceivePage(page: PageProps<'RECEIVE'>) {
  const { dispatch } = useStore() as ApplicationStore;
  // An empty string stands for no address, as the dialog and both actions work with a string.
  const address = useSelector((state: RootState) => readAddress(state, page.blockchain)) ?? '';
  const whileOpen = useWhileOpen();

  const tellCopied = () => dispatch(addSnackbar(translate('address_dialog.snackbar.copy.success')));
  const warn = (text: string) => dispatch(addSnackbar(text, WARNING));
  // Failure returns early: the page stays open for another try, and no success is told.
  async function copyAddress(): Promise<void> {
    try {
      await copy({ message: address });
    } catch {
      warn(translate('address_dialog.snackbar.copy.failure'));
      return;
    }
    tellCopied();
    // The user may have left while the copy was pending, and a plain `popPage` would then take
    // away another page.
    whileOpen(() => dispatch(popPage()));
  }
  async function shareAddress(): Promise<void> {
    const subject = translate('shared.share_subject');
    try {
      const { copied } = await share({ message: address, subject });
      // Sharing may end in a copy instead, and only then is there something to tell.
      if (copied) tellCopied();
    } catch {
      warn(translate('address_dialog.snackbar.share.failure'));
    }
  }
  return (
    <FlexTemplate data-hook="receive-page">
      <AddressDialog
        {...page}
        address={address}
        onClose={() => dispatch(popPage())}
        onCopy={copyAddress}
        onShare={shareAddress}
      />
    </FlexTemplate>
  );
}

/**
 * Gives undefined when the page names no blockchain. pBTC is looked up first because its deposit
 * address has a selector of its own.
 */
function readAddress(state: RootState, blockchain: PageProps<'RECEIVE'>['blockchain']): string | undefined {
  if (!blockchain) return undefined;
  if (blockchain === PBTC) return getPbtcDepositAddress(state) ?? undefined;
  const address = getAddress(blockchain as Blockchain)(state);
  // Only Ethereum addresses have a checksum, written in the case of their letters. The check on
  // `address` keeps a missing one from being converted.
  return blockchain === ETHEREUM && address ? toChecksumAddress(address) : address;
}
