/*
 * Connects the contact form to the store for both a new contact and an existing one. Edits are
 * kept in the store as changes and laid over the contact's own values. Saving trims and checks the
 * values, then either stores the contact and leaves, or records the errors and returns a message
 * that the page shows as a warning.
 */
import { connect } from '~/components/connect';
import { useFormNotice } from '~/components/hooks/useFormNotice';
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
import { WARNING } from '~/store/notifications/actions';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';
import { ContactDetailsForm, type ContactDetailsFormProps } from './ContactDetailsForm';

/**
 * The form ignores what saving returns, but the page needs the message, hence its own `onSave`.
 */
type ContactDetailsPageProps = Omit<ContactDetailsFormProps, 'onSave'> & {
  readonly onBack: () => void;
  /** Tells what is wrong, if anything. */
  readonly onSave: (values: ContactValues) => string | undefined;
};

/** Where a contact is made, corrected and deleted. */
export const ContactDetailsPage = connect(
  (state: RootState, { contact }: PageProps<'CONTACT_DETAIL'>) => {
    const { changes, isRefused, submitErrors } = getContactForm(state);
    // The changes come last and win: a stored name 'Bank' with the change 'Bank 2' shows 'Bank 2',
    // and the untouched fields keep the contact's values. A field emptied to '' stays empty.
    return { values: { ...createInitialValues(contact), ...changes }, changes, isRefused, submitErrors };
  },
  (dispatch, { contact }: PageProps<'CONTACT_DETAIL'>) => ({
    onBack: () => void dispatch(popPage()),
    onChange: (field: ContactField, value: string) => void dispatch(change(field, value)),
    onRefuse: () => void dispatch(refuse()),
    onSave(values: ContactValues) {
      // The same trimmed values are checked and saved, so spaces at the ends neither cause an
      // error nor get stored.
      const trimmed = trimValues(values);
      const errors = createErrors(trimmed);
      const message = createGlobalError(trimmed, errors);
      if (message) {
        // The page stays open, and the errors go to the form's state for the fields to show.
        dispatch(refuse(errors));
      } else {
        // An existing contact keeps its id; a new one has none to pass on.
        dispatch(saveContact(createContact(trimmed, contact?.id)));
        dispatch(popPage());
      }
      return message;
    },
    onDelete:
      contact &&
      (() => {
        // Exists only with a contact. For a new one `onDelete` is undefined, and the form then
        // leaves out its delete button.
        dispatch(deleteContact(contact.id));
        dispatch(popPage());
      }),
  }),
)(({ onBack, onSave, ...form }: ContactDetailsPageProps) => {
  const notify = useFormNotice(form.changes);
  const save = (values: ContactValues) => {
    const message = onSave(values);
    if (message) notify(message, WARNING);
  };
  return (
    <FlexTemplate
      appBar={
        <AppBar
          leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}
          title={translate('contact_detail.contact_detail')}
        />
      }
      data-hook="contact-details-page"
    >
      <ContactDetailsForm {...form} onSave={save} />
    </FlexTemplate>
  );
});
