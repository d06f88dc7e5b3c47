/*
 * Lists the contacts that the store gives for one blockchain, and hands the address of the tapped
 * one to the `onSelectContact` that came with the page. Only the back button closes the page from
 * here.
 */
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { List } from '~/components/molecules/List';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { toChecksumAddress } from '~/lib/ethereumAddress';
import { contactListForBlockchain } from '~/store/addressBook/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';

type ContactSelectionProps = Pick<PageProps<'CONTACT_SELECTION'>, 'onSelectContact'> & {
  /**
   * Two steps: `contactListForBlockchain` takes a blockchain and returns a selector, and that
   * selector returns the list.
   */
  readonly contacts: ReturnType<ReturnType<typeof contactListForBlockchain>>;
  readonly onBack: () => void;
};

/** Lets the user pick a contact with an address on a blockchain. Whoever opened the page closes it. */
export const ContactSelection = connect(
  (state: RootState, { blockchain }: PageProps<'CONTACT_SELECTION'>) => ({
    contacts: contactListForBlockchain(blockchain)(state),
  }),
  (dispatch) => ({ onBack: () => void dispatch(popPage()) }),
)(({ contacts, onSelectContact, onBack }: ContactSelectionProps) => (
  <FlexTemplate
    appBar={
      <AppBar leftIcons={[{ icon: 'chevron_left', onClick: onBack }]} title={translate('contacts.title')} />
    }
  >
    <List
      items={contacts.map(({ name, address }) => ({
        title: name,
        description: toChecksumAddress(address),
        // Passes the address as the list holds it, not in the checksum form that is shown. A
        // caller that compares or displays it should not expect the latter.
        onClick: () => onSelectContact(address),
      }))}
    />
  </FlexTemplate>
));
