import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { deleteContact, saveContact } from '~/store/addressBook/actions';
import { change, refuse } from '~/store/form/actions';
import {
  type ContactField,
  type ContactValues,
  createContact,
  createErrors,
  createGlobalError,
  createInitialValues,
  trimValues,
} from '~/store/form/contactForm';
import { getContactForm } from '~/store/form/selectors';
import { popPage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { addSnackbar } from '~/store/notifications/actions';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';
import { ContactDetailsForm, type ContactDetailsFormProps } from './ContactDetailsForm';

type ContactDetailsPageProps = ContactDetailsFormProps & { readonly onBack: () => void };

/** Where a contact is made, corrected and deleted. */
export const ContactDetailsPage = connect(
  (state: RootState, { contact }: PageProps<'CONTACT_DETAIL'>) => {
    const { changes, isRefused, submitErrors } = getContactForm(state);
    return { values: { ...createInitialValues(contact), ...changes }, changes, isRefused, submitErrors };
  },
  (dispatch, { contact }: PageProps<'CONTACT_DETAIL'>) => ({
    onBack: () => void dispatch(popPage()),
    onChange: (field: ContactField, value: string) => void dispatch(change(field, value)),
    onRefuse: () => void dispatch(refuse()),
    onSave(values: ContactValues) {
      const trimmed = trimValues(values);
      const errors = createErrors(trimmed);
      const message = createGlobalError(trimmed, errors);
      if (message) {
        dispatch(addSnackbar(message, { icon: 'warning', color: 'danger' }));
        dispatch(refuse(errors));
      } else {
        dispatch(saveContact(createContact(trimmed, contact?.id)));
        dispatch(popPage());
      }
    },
    onDelete:
      contact &&
      (() => {
        dispatch(deleteContact(contact.id));
        dispatch(popPage());
      }),
  }),
)(({ onBack, ...form }: ContactDetailsPageProps) => (
  <FlexTemplate
    appBar={
      <AppBar
        leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}
        title={translate('contact_detail.contact_detail')}
      />
    }
    data-hook="contact-details-page"
  >
    <ContactDetailsForm {...form} />
  </FlexTemplate>
));
