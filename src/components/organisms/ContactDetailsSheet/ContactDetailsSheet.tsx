/*
 * Builds the list of ways to fill or clear an address field and shows it in a sheet. Each item
 * only calls the handler it was given; nothing here reads an address or closes the sheet. Which
 * items appear depends on the device and on which optional handlers are passed.
 */
import { isDesktop } from '~/native/device';
import { translate } from '~/translations';
import type { Item } from '../../molecules/List';
import { SheetWithList } from '../SheetWithList';

type ContactDetailsSheetProps = {
  readonly show: boolean;
  readonly sheetTitle?: string;
  readonly onClose: () => void;
  readonly onScanClick: () => void;
  readonly onPasteClick: () => void;
  /** Without them, the contacts and the clearing are not offered. */
  readonly onAddressBookClick?: () => void;
  readonly onClearClick?: () => void;
};

/** Asks where an address comes from. `useAddressEntry` does what the items say. */
export function ContactDetailsSheet({
  show,
  sheetTitle = translate('contact_detail.recipient'),
  onClose,
  onScanClick,
  onPasteClick,
  onAddressBookClick,
  onClearClick,
}: ContactDetailsSheetProps) {
  // An item that does not apply leaves `false` or `undefined` in its place, and the filter below
  // keeps only the objects. On the desktop without optional handlers, pasting alone remains.
  const items: readonly (Item | false | undefined)[] = [
    // The desktop shell has no camera.
    !isDesktop() && {
      title: translate('contact_detail.scan_qr'),
      leadingIcon: 'qr_code',
      onClick: onScanClick,
    },
    { title: translate('contact_detail.paste'), leadingIcon: 'paste', onClick: onPasteClick },
    onAddressBookClick && {
      title: translate('send.modals.address.contacts'),
      leadingIcon: 'users',
      onClick: onAddressBookClick,
    },
    onClearClick && {
      title: translate('contact_detail.clear'),
      color: 'danger',
      leadingIcon: 'delete',
      leadingColor: 'danger',
      onClick: onClearClick,
    },
  ];
  return (
    <SheetWithList
      show={show}
      title={sheetTitle}
      items={items.filter((item) => typeof item === 'object')}
      onClose={onClose}
      data-hook="sheet-with-list"
    />
  );
}
