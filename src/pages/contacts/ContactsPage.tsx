/*
 * Lists the contacts with their shortened addresses, or an invitation to add the first one when
 * there are none. A tap on a contact and both ways of adding one lead through `onOpen` to the same
 * detail page. How deep the page stack is decides between the bottom bar and a back button.
 */
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { EmptyState } from '~/components/molecules/EmptyState';
import { List } from '~/components/molecules/List';
import { MainPageTemplate } from '~/components/templates/MainPageTemplate';
import { shortenAddress } from '~/lib/text';
import type { Contact } from '~/store/addressBook/contact';
import { contactList } from '~/store/addressBook/selectors';
import { popPage, pushPage } from '~/store/navigator/actions';
import { getPageStackLength } from '~/store/navigator/selectors';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';

type ContactsPageProps = {
  /**
   * When empty, the list gives way to the empty state with its own add button.
   */
  readonly contacts: readonly Contact[];
  /** Nothing lies below: the bottom bar leads away, not a back button. */
  readonly isMainPage: boolean;
  readonly onBack: () => void;
  /** Without a contact, a new one is made. */
  readonly onOpen: (contact?: Contact) => void;
};

/** The address book. */
export const ContactsPage = connect(
  (state: RootState) => ({ contacts: contactList(state), isMainPage: getPageStackLength(state) === 1 }),
  (dispatch) => ({
    onBack: () => void dispatch(popPage()),
    // Without a contact, `props` is left out altogether, and the detail page starts a new one. The
    // add buttons call this through `() => onOpen()`, because a click event passed along would be
    // taken for a contact.
    onOpen: (contact?: Contact) =>
      void dispatch(pushPage({ name: 'CONTACT_DETAIL', ...(contact && { props: { contact } }) })),
  }),
)(({ contacts, isMainPage, onBack, onOpen }: ContactsPageProps) => (
  <MainPageTemplate
    {...(!isMainPage && { navBar: null })}
    appBar={
      <AppBar
        leftIcons={isMainPage ? [] : [{ icon: 'chevron_left', onClick: onBack }]}
        rightIcons={[{ icon: 'add', onClick: () => onOpen() }]}
        title={translate('contacts.title')}
      />
    }
    data-hook="contacts-main-page"
  >
    {contacts.length > 0 ? (
      <List
        items={contacts.map((contact) => ({
          title: contact.name,
          description: formatAddresses(contact),
          onClick: () => onOpen(contact),
        }))}
      />
    ) : (
      <EmptyState
        icon="address_book"
        title={translate('contacts.empty_state_title')}
        body={translate('contacts.empty_state_body')}
        button={{ text: translate('contacts.empty_state_button'), onClick: () => onOpen() }}
      />
    )}
  </MainPageTemplate>
));

/**
 * Joins all addresses of a contact in their stored order, without naming the blockchains. A
 * contact with two addresses gives two short forms with a comma between them, one without any
 * gives an empty text.
 */
const formatAddresses = ({ addresses }: Contact): string =>
  addresses.map(({ address }) => shortenAddress(address)).join(', ');
