/*
 * Feeds the wire transfer page from the store and supplies its actions. The id in the page props
 * picks the asset, and with it the address and the fixed rate. Copying and sharing go through the
 * native helpers, and their outcome returns to the user as a snackbar.
 */
import type { ComponentProps } from 'react';
import { connect } from '~/components/connect';
import { ETHEREUM } from '~/lib/asset';
import { copy } from '~/native/clipboard';
import { share } from '~/native/share';
import { getAssetById } from '~/store/assets/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { addSnackbar, WARNING } from '~/store/notifications/actions';
import type { RootState } from '~/store/reducer';
import { getAssetBuySetting, getWireTransferData } from '~/store/remoteConfig/selectors';
import { getAddress, getInternalIdentity } from '~/store/wallets/selectors';
import { translate } from '~/translations';
import { WireTransferPage } from './WireTransferPage';

export const WireTransferPageContainer = connect(
  (state: RootState, { id }: PageProps<'WIRE_TRANSFER'>) => {
    const asset = getAssetById(id)(state);
    // An asset without a blockchain gets no address, which keeps the page from asking for a
    // reference. An empty `fixedRate` stands for the market's price.
    return {
      asset,
      address: asset.blockchain && getAddress(asset.blockchain)(state),
      ethAddress: getAddress(ETHEREUM)(state),
      uid: getInternalIdentity(state),
      wireTransferData: getWireTransferData(state),
      fixedRate: getAssetBuySetting(id)(state).fixedRate ?? '',
    };
  },
  (dispatch) => {
    const tellCopied = () => dispatch(addSnackbar(translate('wire_transfer.copy_snackbar')));
    // The error itself goes to the console only; the user sees a general text.
    const warn = (error: unknown) => {
      console.warn(error);
      const text = translate('error_pages.something_went_wrong');
      dispatch(addSnackbar(text, WARNING));
    };
    return {
      onBack: () => {
        dispatch(popPage());
      },
      // Takes the text first and returns the handler, so the page can prepare one for each row.
      copy: (message: string) => () => {
        copy({ message }).then(tellCopied, warn);
      },
      share: (reference: string, details: string) => {
        const message = `${translate('wire_transfer.reference.label')}: ${reference}, ${details}`;
        // Sharing may end in a copy instead, and only then is the snackbar shown. Any other
        // success stays silent.
        share({ message, subject: translate('wire_transfer.share_subject') }).then(
          ({ copied }) => copied && tellCopied(),
          warn,
        );
      },
    };
  },
)((props: ComponentProps<typeof WireTransferPage>) => (
  // A link may open the page for another asset while it shows one, whose reference would send the money astray.
  <WireTransferPage key={props.id} {...props} />
));
