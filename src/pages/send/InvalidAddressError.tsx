/*
 * Shows an address that was refused, with two ways out: closing pops the page, and the main button
 * opens the editor with that same address. The onProceed callback is not called here but only
 * passed on, so the field that asked for the address changes only if the user proceeds in the
 * editor.
 */
import { Heading } from '~/components/atoms/Heading';
import { connect } from '~/components/connect';
import { ErrorPage } from '~/components/organisms/ErrorPage';
import { CloseButton } from '~/components/organisms/Info';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { popPage, replacePage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { translate } from '~/translations';

/**
 * A long address has no blank at which a line could end, so it may break anywhere instead of
 * running out of the box.
 */
const AddressBox = styled.div`
  margin-top: 24px;
  padding: 12px 16px;
  border: 1px solid ${colors.secondary400};
  border-radius: 4px;
  overflow-wrap: anywhere;
`;

type InvalidAddressErrorProps = {
  readonly address: string;
  readonly onDismiss: () => void;
  readonly onEditAddress: () => void;
};

/** An address that was pasted or scanned cannot be paid. The user may correct it, or leave the field as it was. */
export const InvalidAddressError = connect(
  null,
  (dispatch, { blockchain, address, label, onProceed }: PageProps<'INVALID_ADDRESS_ERROR'>) => ({
    onDismiss: () => void dispatch(popPage()),
    // The editor takes the place of this page. When it pops itself, the user is back where the
    // address was entered and does not meet this error again.
    onEditAddress: () =>
      void dispatch(
        replacePage({
          name: 'EDIT_ADDRESS',
          key: 'EditAddress',
          props: { blockchain, initialAddress: address, label, onProceed },
        }),
      ),
  }),
)(({ address, onDismiss, onEditAddress }: InvalidAddressErrorProps) => (
  <ErrorPage
    buttonLabel={translate('invalid_address_error.edit_address')}
    onClick={onEditAddress}
    data-hook="invalid-address-error-page"
  >
    <section className="invalid-address">
      <CloseButton
        icon="close"
        iconSize="sizeIconLarge"
        noPadding
        variant="transparent"
        onClick={onDismiss}
        data-hook="backup-prompt-close-btn"
      />
      <Heading level={5} color={null}>
        {translate('invalid_address_error.title')}
      </Heading>
      {translate('invalid_address_error.message')}
      <AddressBox className="invalid-address__address-container">
        <span className="invalid-address__address">{address}</span>
      </AddressBox>
    </section>
  </ErrorPage>
));
