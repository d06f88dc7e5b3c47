import { useStore } from 'react-redux';
import type { Amount } from '~/lib/amount';
import type { Blockchain } from '~/lib/asset';
import { paste } from '~/native/clipboard';
import { pushPage } from '~/store/navigator/actions';
import { getCurrentPage, getPageStack } from '~/store/navigator/selectors';
import type { RootState } from '~/store/reducer';
import { report } from '~/store/shared/supervisor';
import { isValidAddress } from '~/wallet/address';
import { type Scanned, scan } from '~/wallet/paymentUri';

type AddressEntry = {
  readonly blockchain: Blockchain;
  /** Takes an address that can be paid, with the amount that a scanned request may ask for. */
  readonly onEnter: (address: string, amount?: Amount) => void;
  /** Drops blanks around the text, and does nothing without a text. Otherwise both count as a bad address. */
  readonly isLenient?: boolean;
};

/**
 * What the items of the address sheet do. A bad address does not reach its field: a page tells of it, where the user may
 * correct it. `onEnter` is then called while the field is not on the screen.
 */
export function useAddressEntry({ blockchain, onEnter, isLenient = false }: AddressEntry) {
  const { getState, dispatch } = useStore<RootState>();

  function enter({ address: given, amount }: Scanned): void {
    const address = isLenient ? given.trim() : given;
    if (isLenient && !address) return;
    if (isValidAddress(blockchain, address)) onEnter(address, amount);
    else {
      const props = { blockchain, address, onProceed: (corrected: string) => onEnter(corrected) };
      dispatch(pushPage({ name: 'INVALID_ADDRESS_ERROR', props }));
    }
  }

  /** The camera and the clipboard may answer when the user has left the page. A lock that lies over it is no leaving. */
  async function enterFrom(source: () => Promise<Scanned>): Promise<void> {
    const page = getCurrentPage(getState())?.name;
    try {
      const read = await source();
      if (getPageStack(getState()).some(({ name }) => name === page)) enter(read);
    } catch (error) {
      report(error);
    }
  }

  return {
    scan: () => enterFrom(scan),
    paste: () => enterFrom(async () => ({ address: await paste() })),
    clear: () => onEnter(''),
  };
}
