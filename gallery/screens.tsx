/*
 * Maps names to elements that take up a whole screen and passes the map to InFrames. The plain
 * dialogs are fixed elements, while Hosts, Sheets, Choices and Unlock are components that keep
 * something between clicks. Sheets and Choices hold their state locally. Hosts and Unlock also
 * dispatch to the shared store, next to the containers they render, so what they put there
 * outlives the component.
 */
import { type ReactElement, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { AmountField } from '~/components/molecules/AmountField';
import { Dialog } from '~/components/molecules/Dialog/Dialog';
import { DialogContainer } from '~/components/molecules/Dialog/DialogContainer';
import { LabelledText } from '~/components/molecules/LabelledText';
import { Sheet } from '~/components/molecules/Sheet';
import { SnackbarContainer } from '~/components/molecules/Snackbar/SnackbarContainer';
import { Loader } from '~/components/organisms/Loader/Loader';
import { SheetWithList } from '~/components/organisms/SheetWithList';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { setBiometricInfo } from '~/store/device/actions';
import { popPage, pushPage } from '~/store/navigator/actions';
import { getCurrentPage } from '~/store/navigator/selectors';
import { addSnackbar, showDialog } from '~/store/notifications/actions';
import { setRememberPasswordPreference } from '~/store/preferences/actions';
import { vault } from '~/wallet/vault';
import { InFrames } from './exhibits';
import { store } from './store';

/**
 * Closing a dialog that has this handler changes no state here.
 */
const ignore = () => {};
/**
 * The space at the end matters: the text is repeated 5 times in a dialog and 12 times in a sheet,
 * and without it the sentences would run together at each seam.
 */
const LONG_TEXT =
  'Your device has been modified in a way that lets other applications read what Zorva stores. Whoever controls them can take your money. ';

/** What covers the whole screen, so that each has a page of its own. */
export const screens: Readonly<Record<string, ReactElement>> = {
  'Dialog info': (
    <Dialog title="Backup" text="Write your words down." primaryButton={{ text: 'Ok' }} onClose={ignore} />
  ),
  'Dialog success': (
    <Dialog
      variant="success"
      iconProps={{ rotating: false }}
      title="Address verified"
      text="Your Ethereum address is now linked to your account."
      primaryButton={{ text: 'Proceed' }}
      secondaryButton={{ text: 'Share', icon: 'share' }}
      safeButton={{ text: 'Not now' }}
      onClose={ignore}
    />
  ),
  'Dialog danger': (
    <Dialog
      variant="danger"
      title="Your device is not safe, and neither is what lies in this wallet"
      text={LONG_TEXT.repeat(5)}
      primaryButton={{ text: 'Move everything away' }}
      secondaryButton={{ text: 'Disabled', disabled: true }}
      safeButton={{ text: 'I know what I am doing' }}
    />
  ),
  'Dialog with a picture': <Dialog image="asset:qir.svg" title="QIR" primaryButton={{ text: 'Ok' }} />,
  Hosts: <Hosts />,
  Loader: <Loader />,
  Sheet: <Sheets />,
  SheetWithList: <Choices />,
  UnlockSheet: <Unlock />,
};

/**
 * The elements of the map are created once, when the module loads, but a component among them gets
 * its state and runs its effects only when it is mounted.
 */
export const Screens = () => <InFrames screens={screens} />;

/**
 * Drives dialogs, snackbars and pages purely by dispatching actions; the two containers at the end
 * of the markup are rendered without props.
 */
function Hosts() {
  // `useSelector` reads the store of the nearest Provider, whereas the buttons dispatch to the
  // imported one. The name shown follows the buttons only if both are the same store. It is
  // undefined, and nothing is drawn, when there is no current page.
  const page = useSelector(getCurrentPage)?.name;
  // Redux's `dispatch` does not depend on `this`, so it can be taken off the store.
  const { dispatch } = store;
  // Asks for a second dialog from within the action of the first. The braces drop the result of
  // `dispatch`, so the caller gets undefined, in contrast to `lock`.
  const insist = () => {
    dispatch(showDialog({ variant: 'danger', title: 'Really?', primaryButton: { text: 'Yes' } }));
  };
  const lock = () => {
    dispatch(pushPage({ name: 'UNLOCK_WALLET' }));
    // An explicit false reaches whoever runs the action, so this button differs from `insist` in
    // its result as well as in what it dispatches.
    return false;
  };
  // Only builds the action; nothing is shown until Ask dispatches it. Its buttons cover three
  // kinds of `action`: a function that returns nothing, a function that returns false, and a ready
  // Redux action made by `pushPage`.
  const question = showDialog({
    title: 'Delete the contact?',
    primaryButton: { text: 'Delete', action: insist },
    secondaryButton: { text: 'Lock the wallet', action: lock },
    safeButton: { text: 'Go to the contacts', action: pushPage({ name: 'CONTACTS' }) },
  });
  return (
    <Flex mx={16} my={96}>
      <Body data-hook="page">{page}</Body>
      <Button onClick={() => dispatch(question)}>Ask</Button>
      <Button
        onClick={() => dispatch(addSnackbar('Asset hidden', { pageStack: [{ name: 'HIDDEN_ASSETS' }] }))}
      >
        Notify
      </Button>
      <Button onClick={() => dispatch(popPage())}>Back</Button>
      <DialogContainer />
      <SnackbarContainer />
    </Flex>
  );
}

function Sheets() {
  // The sheet is open at first. It cannot close itself through this flag: it calls `onClose`,
  // which sets false here, and Open sets true again.
  const [show, setShow] = useState(true);
  // Kept outside the Sheet, so what was typed is still there after closing and reopening. As a
  // string it can hold unfinished input, such as an empty field or "0.".
  const [amount, setAmount] = useState('');
  return (
    <Flex mx={16} my={16}>
      <Button onClick={() => setShow(true)} data-hook="open">
        Open
      </Button>
      <Sheet
        title="Advanced settings of a transfer"
        show={show}
        onClose={() => setShow(false)}
        data-hook="sheet"
      >
        <Flex mx={16}>
          <AmountField label="Gas" value={amount} onChange={({ target }) => setAmount(target.value)} />
          <Body mt="0">{LONG_TEXT.repeat(12)}</Body>
        </Flex>
      </Sheet>
    </Flex>
  );
}

function Choices() {
  const [show, setShow] = useState(true);
  // Empty until an item is clicked. A click on an item stores its title and leaves `show` as it
  // is; only `onClose` sets that to false.
  const [chosen, setChosen] = useState('');
  // Each title is both the label in the list and the value that is stored.
  const items = [
    'Ether',
    'Wrapped Ether',
    'Bitcoin',
    'Litecoin',
    'QIR',
    'Dai',
    'A token with a long name and no picture',
  ];
  return (
    <Flex mx={16} my={16}>
      <Button onClick={() => setShow(true)}>Choose</Button>
      <Body data-hook="chosen">{chosen}</Body>
      <SheetWithList
        hasSearch
        title="Choose what to deposit"
        show={show}
        onClose={() => setShow(false)}
        items={items.map((title) => ({ title, leadingIcon: 'wallet', onClick: () => setChosen(title) }))}
      />
    </Flex>
  );
}

/**
 * Used to create the vault and to tell the visitor what to type, so the two agree for a vault made
 * here.
 */
const PASSWORD = 'correct horse';

/**
 * Lists the password of each confirmed unlock, so that one sees what the sheet hands to
 * `onUnlock`.
 */
function Unlock() {
  const [show, setShow] = useState(false);
  // Grows by one entry per unlock, in order and with repeats kept: the same password given twice
  // appears twice. The updater function reads the latest list, so no entry is lost when updates
  // are batched.
  const [unlocks, setUnlocks] = useState<readonly string[]>([]);
  // Turns true only once the vault is loaded or created, which keeps the hint about the password
  // off the page until there is something to unlock.
  const [hasWallet, setHasWallet] = useState(false);
  // The empty dependency list runs this on mount and not after each click. A rejected `load` leads
  // to `create`, and `then` follows whichever succeeded; if `create` rejects too, `hasWallet`
  // stays false.
  useEffect(() => {
    // An earlier visit may have left one.
    vault
      .load()
      .catch(() => vault.create(PASSWORD))
      .then(() => setHasWallet(true));
  }, []);

  // Sets two separate pieces of the store, the preference and the biometric kind. The sheet is
  // told nothing through its props, so the change can reach it only by way of the store.
  const remember = () => {
    store.dispatch(setRememberPasswordPreference({ enable: true }));
    store.dispatch(setBiometricInfo(true, 'fingerprint'));
  };
  return (
    <Flex mx={16} my={16}>
      {hasWallet && <Body>The password is "{PASSWORD}".</Body>}
      <Body data-hook="unlocks">Unlocked with: {unlocks.join(', ')}</Body>
      <Button onClick={() => setShow(true)}>Pay</Button>
      <Button variant="transparent" onClick={remember}>
        Remember the password
      </Button>
      <UnlockSheetContainer
        show={show}
        onClose={() => setShow(false)}
        onUnlock={(password) => setUnlocks((before) => [...before, password])}
        actionText="Enter your password to confirm the order"
        buttonText="Confirm order"
      >
        <LabelledText title="You pay" value="1234567890.123456789 WETH" />
      </UnlockSheetContainer>
    </Flex>
  );
}
