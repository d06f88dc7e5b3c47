import { useState } from 'react';
import { AddressField } from '../../molecules/AddressField';
import { ContactDetailsSheet } from '../ContactDetailsSheet/ContactDetailsSheet';

export type AddressInputProps = {
  /** The field's label. */
  readonly placeholder: string;
  readonly address?: string;
  /** The first one is shown. */
  readonly errors?: readonly string[];
  readonly sheetTitle?: string;
  readonly onScan: () => void;
  readonly onPaste: () => void;
  readonly onClear: () => void;
  /** Without it, the contacts are not offered. */
  readonly onAddressbookClick?: () => void;
};

/** A recipient, who is chosen and not typed: a tap on the field asks where the address comes from. */
export function AddressInput({
  placeholder,
  address = '',
  errors = [],
  sheetTitle,
  onScan,
  onPaste,
  onClear,
  onAddressbookClick,
}: AddressInputProps) {
  const [isModalOpen, setIsModalOpen] = useState(false);
  return (
    <>
      <AddressField
        label={placeholder}
        value={address}
        hasErrors={errors.length > 0}
        error={errors[0]}
        onClick={() => setIsModalOpen(true)}
        data-hook="transaction-address-input"
      />
      <ContactDetailsSheet
        show={isModalOpen}
        sheetTitle={sheetTitle}
        onClose={() => setIsModalOpen(false)}
        onScanClick={onScan}
        onPasteClick={onPaste}
        onAddressBookClick={onAddressbookClick}
        onClearClick={address ? onClear : undefined}
      />
    </>
  );
}
