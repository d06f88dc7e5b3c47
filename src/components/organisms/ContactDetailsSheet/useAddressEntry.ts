import { useStore } from 'react-redux';
import type { Amount } from '~/lib/amount';
import type { Blockchain } from '~/lib/asset';
import { paste } from '~/native/clipboard';
import { isDevelopmentBrowser } from '~/native/device';
import { pushPage } from '~/store/navigator/actions';
import { getCurrentPage, getPageStack } from '~/store/navigator/selectors';
import type { RootState } from '~/store/reducer';
import { report } from '~/store/shared/supervisor';
import { isValidAddress } from '~/wallet/address';
import { type Scanned, scan } from '~/wallet/paymentUri';

type AddressEntry = {
  readonly blockchain: Blockchain;
  /** What the field holds. */
  readonly address?: string;
  /** Whose address it is, unless a recipient's. */
  readonly label?: string;
  /** Takes an address that can be paid, with the amount that a scanned request may ask for. */
  readonly onEnter: (address: string, amount?: Amount) => void;
};

/**
 * What the items of the address sheet do. A bad address does not reach its field: a page tells of it, where the user may
 * correct it. Browsers have no scanner and may keep the clipboard to themselves: there the user types the address on that
 * page. `onEnter` is then called while the field is not on the screen.
 */
export function useAddressEntry({ blockchain, address: held = '', label, onEnter }: AddressEntry) {
  const { getState, dispatch } = useStore<RootState>();

  function enter({ address: given, amount }: Scanned): void {
    const address = given.trim();
    const props = { blockchain, label, onProceed: (typed: string) => onEnter(typed) };
    if (isValidAddress(blockchain, address)) onEnter(address, amount);
    else if (address) dispatch(pushPage({ name: 'INVALID_ADDRESS_ERROR', props: { ...props, address } }));
    else if (isDevelopmentBrowser())
      dispatch(pushPage({ name: 'EDIT_ADDRESS', props: { ...props, initialAddress: held } }));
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
