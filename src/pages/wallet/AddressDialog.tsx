/*
 * Shows an address as a QR code and as text, with buttons to copy and share it. A falsy address
 * brings a danger alert and disables the buttons, while the layout stays the same. The title
 * depends on the blockchain and on whether the asset is a token or pegged. Copying, sharing and
 * closing are left to the handlers passed in.
 */
import { Flex } from '~/components/atoms/Flex';
import { QrCode } from '~/components/atoms/QrCode';
import { Alert } from '~/components/molecules/Alert';
import { AppBar } from '~/components/molecules/AppBar';
import { IconButton } from '~/components/molecules/IconButton';
import { styled } from '~/components/styled';
import { isDesktop as isInDesktopShell } from '~/native/device';
import type { PageProps } from '~/store/navigator/pageProps';
import { type TranslationKey, translate, translateText } from '~/translations';

/**
 * The rule for shrinking counts on the code being an svg directly inside the column; wrapped in
 * another element, it would no longer give way.
 */
const Column = styled(Flex)`
  height: 100%;
  padding-bottom: 24px;
  overflow-y: auto;
  /* Only the code gives way, so that the buttons stay in view. Where it could not be scanned, the column scrolls. */
  > :not(svg) {
    flex-shrink: 0;
  }
`;

/**
 * Starts from a height of zero and grows into the space left over, between 120 and 320 pixels. The
 * width is 70 percent up to the same limit: a column of 400 pixels gives 280, and one of 500 gives
 * 320 instead of 350.
 */
const Code = styled(QrCode)`
  flex: 1 1 0;
  width: 70%;
  min-height: 120px;
  max-width: 320px;
  max-height: 320px;
  margin: auto;
`;

/**
 * An address has no spaces to wrap at, so it may break at any character. It can be selected by
 * hand as well as copied with the button.
 */
const AddressText = styled.p`
  margin: 16px;
  font-size: 12px;
  text-align: center;
  word-break: break-all;
  user-select: text;
  @media (min-width: 360px) {
    font-size: 14px;
  }
`;

const Buttons = styled(Flex)`
  gap: 8px;
  padding: 0 8px;
`;

type AddressDialogProps = PageProps<'RECEIVE'> & {
  readonly address?: string;
  /**
   * Hides the share button. Left undefined, it is asked of the device; passing a value overrides
   * that.
   */
  readonly isDesktop?: boolean;
  readonly onClose: () => void;
  readonly onCopy: () => void;
  readonly onShare: () => void;
};

/** Where the wallet receives, for people and for cameras. */
export function AddressDialog({
  address = '',
  blockchain = '' as never,
  isToken = false,
  isPegged = false,
  isDesktop = isInDesktopShell(),
  onClose,
  onCopy,
  onShare,
}: AddressDialogProps) {
  return (
    <Column>
      <AppBar
        title={titleOf({ blockchain, isToken, isPegged })}
        rightIcons={[{ icon: 'close', onClick: onClose }]}
      />
      {address ? (
        <Alert
          variant="primary"
          ma={16}
          title={translateText(`address_dialog.alert.first_line.${blockchain.toLowerCase()}`)}
        >
          {translate(isPegged ? 'address_dialog.alert.second_line_pbtc' : 'address_dialog.alert.second_line')}
        </Alert>
      ) : (
        <Alert variant="danger" ma={16} title={translate('address_dialog.no_address.first_line')}>
          {translate('address_dialog.no_address.second_line')}
        </Alert>
      )}
      <Code text={address} />
      <AddressText data-hook="address-field">{address}</AddressText>
      <Buttons direction="row" wrap="wrap" justifyContent="space-evenly">
        {!isDesktop && (
          <IconButton
            variant="outline"
            icon="share"
            iconColor="secondary"
            disabled={!address}
            onClick={onShare}
          >
            {translate('shared.share')}
          </IconButton>
        )}
        <IconButton
          variant="outline"
          icon="copy"
          iconColor="secondary"
          disabled={!address}
          onClick={onCopy}
          data-hook="copy-to-clipboard-button"
        >
          {translate('shared.copy')}
        </IconButton>
      </Buttons>
    </Column>
  );
}

/**
 * Being pegged is checked first and so outweighs being a token. The name of the blockchain then
 * goes in unchanged, unlike in the other two titles.
 */
function titleOf({ blockchain = '' as never, isToken, isPegged }: PageProps<'RECEIVE'>): string {
  if (isPegged) return translate('address_dialog.title.pegged', { blockchain_from: 'Bitcoin', blockchain });
  const key: TranslationKey = isToken ? 'address_dialog.title.token' : 'address_dialog.title.main';
  // Capitalises the first letter and lowers the rest, so ETHEREUM becomes Ethereum.
  const name = blockchain.charAt(0).toUpperCase() + blockchain.slice(1).toLowerCase();
  return translate(key, { blockchain: name });
}
