import { useDispatch, useSelector } from 'react-redux';
import type { Blockchain } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import { contactListForBlockchain } from '~/store/addressBook/selectors';
import { popPage, pushPage } from '~/store/navigator/actions';
import { useAddressEntry } from '../ContactDetailsSheet/useAddressEntry';
import { AddressInput, type AddressInputProps } from './AddressInput';

type AddressInputContainerProps = Pick<
  AddressInputProps,
  'placeholder' | 'address' | 'errors' | 'sheetTitle'
> & {
  readonly blockchain: Blockchain;
  /** Offers the contacts with an address on the blockchain, if there are any. */
  readonly contactsEnabled?: boolean;
  /** Of the three callbacks the first two come together. All may be called while the field is not on the screen. */
  readonly onValueChange: (address: string) => void;
  readonly onValidate: () => void;
  /** Takes the amount, in whole units, that a scanned request asks for. */
  readonly onAmountChange?: (amount: BigNumber) => void;
};

/** The recipient's field of every form. Its owner holds the address, and gets none that cannot be paid. */
export function AddressInputContainer({
  blockchain,
  contactsEnabled = false,
  onValueChange,
  onValidate,
  onAmountChange,
  ...others
}: AddressInputContainerProps) {
  const dispatch = useDispatch();
  const hasContacts = useSelector(contactListForBlockchain(blockchain)).length > 0;

  const setAddress = (address: string) => {
    onValueChange(address);
    onValidate();
  };
  const { scan, paste, clear } = useAddressEntry({
    blockchain,
    address: others.address,
    label: others.sheetTitle,
    onEnter: (address, amount) => {
      setAddress(address);
      if (amount) onAmountChange?.(amount.unit);
    },
  });
  const chooseContact = () => {
    const onSelectContact = (address: string) => {
      setAddress(address);
      dispatch(popPage());
    };
    dispatch(pushPage({ name: 'CONTACT_SELECTION', props: { blockchain, onSelectContact } }));
  };

  return (
    <AddressInput
      {...others}
      onScan={scan}
      onPaste={paste}
      onClear={clear}
      onAddressbookClick={contactsEnabled && hasContacts ? chooseContact : undefined}
    />
  );
}
