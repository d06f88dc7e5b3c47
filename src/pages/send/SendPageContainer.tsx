/*
 * Prepares the send form in the store, then connects SendPage to it. Handlers are bound to the
 * store and the asset directly, while values and errors come through selectors, so an edit travels
 * from a handler into the store and back down as a prop.
 */
import { useLayoutEffect, useMemo, useState } from 'react';
import { useStore } from 'react-redux';
import { connect } from '~/components/connect';
import { createAmount } from '~/lib/amount';
import type { PageProps } from '~/store/navigator/pageProps';
import type { RootState } from '~/store/reducer';
import * as form from '~/store/ui/newTransaction/selectors';
import { bindSendForm, openSendForm } from './bindSendForm';
import { SendPage } from './SendPage';

/** Opens the form for an asset. What another one has left in it is gone before the user sees anything. */
export function SendPageContainer({ asset, recipient }: PageProps<'CREATE_TRANSACTION'>) {
  const store = useStore<RootState>();
  // Kept between renders, so the page gets the same handlers until the store or the asset changes.
  const handlers = useMemo(() => bindSendForm(store, asset), [store, asset]);
  // Holds back the fields until the form is open; until then nothing is rendered.
  const [isOpen, setIsOpen] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time that the page is shown.
  useLayoutEffect(() => {
    // Must come before setIsOpen, or the selectors could read the former contents. A layout effect
    // and the render it causes are both done before the browser paints, so no empty page flashes
    // up.
    openSendForm(store, asset, recipient);
    setIsOpen(true);
  }, []);
  return isOpen && <BoundSendPage asset={asset} {...handlers} />;
}

/**
 * Mounted only after opening, so its first read finds the prepared form. Until a maximum is known,
 * available is created from an undefined value.
 */
const BoundSendPage = connect(
  (state: RootState, { asset }: Pick<PageProps<'CREATE_TRANSACTION'>, 'asset'>) => ({
    available: createAmount({ asset, value: form.maxAmount(state)?.amount }),
    address: form.addressFieldValue(state),
    addressErrors: form.addressFieldErrors(state),
    amount: form.amountFieldValue(state),
    amountErrors: form.amountFieldErrors(state),
    settings: {
      priority: form.priorityFieldValue(state),
      priorityInputType: form.priorityInputType(state),
      gasPrice: form.gasPriceFieldValue(state),
      gasLimit: form.gasLimitFieldValue(state),
      data: form.dataFieldValue(state),
    },
    gasPriceErrors: form.gasPriceFieldErrors(state),
    dataErrors: form.dataFieldErrors(state),
    readyToSend: form.readyToSend(state),
  }),
)(SendPage);
