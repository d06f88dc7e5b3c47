import { Flex } from '~/components/atoms/Flex';
import { QrCode } from '~/components/atoms/QrCode';
import { Alert } from '~/components/molecules/Alert';
import { AppBar } from '~/components/molecules/AppBar';
import { IconButton } from '~/components/molecules/IconButton';
import { styled } from '~/components/styled';
import { isDesktop as isInDesktopShell } from '~/native/device';
import type { PageProps } from '~/store/navigator/pageProps';
import { type TranslationKey, translate, translateText } from '~/translations';

const Column = styled(Flex)`
  height: 100%;
  padding-bottom: 24px;
  overflow-y: auto;
  /* In a low window the column scrolls, and a title in two lines keeps both. */
  > * {
    flex-shrink: 0;
  }
`;

const CodeBox = styled(Flex)`
  min-height: 200px;
  padding: 24px 0;
`;

const AddressText = styled.p`
  margin: 0 16px 24px;
  font-size: 12px;
  text-align: center;
  word-break: break-all;
  user-select: text;
  @media (min-width: 360px) {
    font-size: 14px;
  }
`;

type AddressDialogProps = PageProps<'RECEIVE'> & {
  readonly address?: string;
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
      <CodeBox flex="1 0 auto" justifyContent="center" alignItems="center">
        <QrCode text={address} style={{ width: '70%', maxWidth: 320 }} />
      </CodeBox>
      <AddressText data-hook="address-field">{address}</AddressText>
      <Flex direction="row" wrap="wrap" justifyContent="space-evenly" flex="none" style={{ gap: 8 }}>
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
      </Flex>
    </Column>
  );
}

function titleOf({ blockchain = '' as never, isToken, isPegged }: PageProps<'RECEIVE'>): string {
  if (isPegged) return translate('address_dialog.title.pegged', { blockchain_from: 'Bitcoin', blockchain });
  const key: TranslationKey = isToken ? 'address_dialog.title.token' : 'address_dialog.title.main';
  const name = blockchain.charAt(0).toUpperCase() + blockchain.slice(1).toLowerCase();
  return translate(key, { blockchain: name });
}
