/*
 * Draws the contact form from values that its parent holds, and reports every edit through
 * `onChange`. Its own state is only which address is being edited and whether the sheet for it is
 * open. Tapping an address opens that sheet, where scanning, pasting or clearing changes the
 * chosen field. On each render the values are validated, which decides the errors shown and
 * whether submitting saves or refuses.
 */
import { type FormEvent, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { useFormInView } from '~/components/hooks/useFormInView';
import { AddressField } from '~/components/molecules/AddressField';
import { TextField } from '~/components/molecules/TextField';
import { ContactDetailsSheet } from '~/components/organisms/ContactDetailsSheet/ContactDetailsSheet';
import { useAddressEntry } from '~/components/organisms/ContactDetailsSheet/useAddressEntry';
import { styled } from '~/components/styled';
import { BITCOIN, type Blockchain, ETHEREUM, LITECOIN } from '~/lib/asset';
import {
  type ContactErrors,
  type ContactField,
  type ContactValues,
  isFormFilled,
  validate,
} from '~/store/form/contactForm';
import { translate } from '~/translations';

const Form = styled.form`
  display: flex;
  flex-direction: column;
  flex: none;
  gap: 16px;
  padding: 16px;
`;

/**
 * Each `field` is a blockchain and also the key of its address in the values, the errors and the
 * changes. The order here is the order on the page.
 */
const ADDRESSES = [
  { field: ETHEREUM, label: 'contact_detail.eth_input_address_placeholder', hook: 'eth' },
  { field: BITCOIN, label: 'contact_detail.btc_input_address_placeholder', hook: 'btc' },
  { field: LITECOIN, label: 'contact_detail.ltc_input_address_placeholder', hook: 'ltc' },
] as const;

export type ContactDetailsFormProps = {
  /**
   * What the fields show, with the changes already applied.
   */
  readonly values: ContactValues;
  /** What the user has entered here. */
  readonly changes: ContactValues;
  /** Every field may tell what is wrong with it, also where nothing was entered. */
  readonly isRefused: boolean;
  /** What only saving has found. */
  readonly submitErrors: ContactErrors;
  readonly onChange: (field: ContactField, value: string) => void;
  /** The user wants to save what is not complete. */
  readonly onRefuse: () => void;
  /**
   * Called only with values in which `validate` finds no mistake.
   */
  readonly onSave: (values: ContactValues) => void;
  /** For a contact that exists. */
  readonly onDelete?: () => void;
};

/** A name and an address on each blockchain. Addresses are chosen and not typed, so that none is misspelt. */
export function ContactDetailsForm({
  values,
  changes,
  isRefused,
  submitErrors,
  onChange,
  onRefuse,
  onSave,
  onDelete,
}: ContactDetailsFormProps) {
  const form = useFormInView<HTMLFormElement>();
  // The initial value is only a start: a tap on an address sets the field before the sheet shows.
  const [fieldToEdit, setFieldToEdit] = useState<Blockchain>(ETHEREUM);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  // Bound to the field chosen last, so one sheet serves all three addresses.
  const { scan, paste, clear } = useAddressEntry({
    blockchain: fieldToEdit,
    address: values[fieldToEdit],
    onEnter: (address) => onChange(fieldToEdit, address),
  });

  const mistakes = validate(values);
  const isComplete = !hasAny(mistakes);
  // Mistakes in the present values come first. What saving has found shows only while `validate`
  // has nothing to say.
  const errors = isComplete ? submitErrors : mistakes;
  // Asks for the key and not for its value: a name that was typed and then emptied is '' in the
  // changes, and still counts as touched.
  const isTouched = (field: ContactField) => isRefused || field in changes;
  // Shared by the form's submit event and the save button, which calls it even when disabled. An
  // incomplete form then gets its errors shown instead of a silent button.
  const submit = () => (isComplete ? onSave(values) : onRefuse());

  // The save button needs a filled form and either a change or an earlier refusal, so an existing
  // contact that was just opened shows none. Clearing is offered only when the chosen field has an
  // address.
  return (
    <Form
      ref={form}
      onSubmit={(event: FormEvent) => {
        // Otherwise the browser would submit the form itself and load the page anew.
        event.preventDefault();
        submit();
      }}
    >
      <TextField
        label={translate('contact_detail.input_name_placeholder')}
        value={values.name}
        error={isTouched('name') ? errors.name : undefined}
        onChange={({ target }) => onChange('name', target.value)}
        data-hook="contact-detail-name"
      />
      {ADDRESSES.map(({ field, label, hook }) => (
        <AddressField
          key={field}
          label={translate(label)}
          value={values[field]}
          hasErrors={isTouched(field) && Boolean(errors[field])}
          onClick={() => {
            setFieldToEdit(field);
            setIsSheetOpen(true);
          }}
          data-hook={`contact-detail-${hook}-address`}
        />
      ))}
      {(isRefused || Object.keys(changes).length > 0) && isFormFilled(values) && (
        <Button
          fullWidth
          disabled={hasAny(errors)}
          onClick={submit}
          onDisabledClick={submit}
          data-hook="save-contact-button"
        >
          {translate('contact_detail.save_contact')}
        </Button>
      )}
      {onDelete && (
        <Button
          fullWidth
          variant="outlineDanger"
          onClick={() => onDelete()}
          data-hook="delete-contact-button"
        >
          {translate('contact_detail.delete_contact')}
        </Button>
      )}
      <ContactDetailsSheet
        show={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        onScanClick={scan}
        onPasteClick={paste}
        onClearClick={values[fieldToEdit] ? clear : undefined}
      />
    </Form>
  );
}

/**
 * Looks at the values, since a key may be there with undefined: `{ name: undefined }` counts as no
 * error.
 */
const hasAny = (errors: ContactErrors): boolean => Object.values(errors).some(Boolean);
