/*
 * Ties the page for sending an asset to the form of a new transaction in the redux store.
 * openSendForm readies the store for one asset: it empties a form that belongs to another, sets
 * the asset and a given recipient, and last takes the spendable balance as the maximum.
 * bindSendForm then gives the handlers that turn what the user does into actions. They keep no
 * state of their own and read the store when they are called, so they don't depend on what the
 * page last rendered.
 */
import type { Store } from 'redux';
import { type Asset, ETHEREUM } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import type { FeePriority } from '~/lib/feePriority';
import { popPage, updateCurrentPage } from '~/store/navigator/actions';
import { startLoader, stopLoader } from '~/store/notifications/actions';
import { getSpendable } from '~/store/outbox/selectors';
import type { RootState } from '~/store/reducer';
import {
  cancelAdvancedSettings,
  change,
  cleanup,
  clickEntireAmount,
  clickPaste,
  clickSend,
  setAsset,
  setMaxAmount,
  undoMaxTransferable,
  validate,
} from '~/store/ui/newTransaction/actions';
import { askEntireAmount } from '~/store/ui/newTransaction/entireAmount';
import { amountFieldValue, formValues, getAsset } from '~/store/ui/newTransaction/selectors';
import { toTransactionData } from '~/store/ui/newTransaction/transactionData';
import { getAddress } from '~/store/wallets/selectors';
import { MIN_GAS_ALLOWED } from '~/wallet/sendForm';
import type { Settings } from './SendDetails';

type FormStore = Pick<Store<RootState>, 'getState' | 'dispatch'>;

/** Until the fee is known, the whole balance is available. The form of the same asset goes on where it was left. */
export function openSendForm({ getState, dispatch }: FormStore, asset: Asset, recipient?: string): void {
  // Compared before setAsset, while the store still tells which asset the form was filled in for.
  // With no asset in the store the left side is undefined, so the form is emptied then too.
  if (getAsset(getState())?.address !== asset.address) dispatch(cleanup());
  dispatch(setAsset(asset));
  if (recipient) {
    dispatch(change('address', recipient));
    // Only once: when the page comes back, the user may have chosen somebody else.
    dispatch(updateCurrentPage({ recipient: undefined }));
  }
  dispatch(setMaxAmount(getSpendable(asset.blockchain, asset.address)(getState()), asset.decimals));
}

/** What the page does with the form. Some of it may happen while the page is not on the screen. */
export const bindSendForm = ({ getState, dispatch }: FormStore, asset: Asset) => ({
  onClose() {
    dispatch(cleanup());
    dispatch(popPage());
  },
  onAddressChange: (address: string) => void dispatch(change('address', address)),
  onAmountChange(amount: BigNumber | undefined, isValid = true) {
    // Read before the change, which replaces it. With 5 held, another 5 leaves the maximum in
    // force, while 4 or an emptied field undoes it. If the field held nothing, there is nothing to
    // undo.
    const held = amountFieldValue(getState());
    dispatch(change('amount', amount, isValid));
    if (held && !(amount && held.eq(amount))) dispatch(undoMaxTransferable());
  },
  onValidate: () => void dispatch(validate()),
  onEntireAmountClick: () => void dispatch(clickEntireAmount()),
  onPriorityChange: (priority: FeePriority) => void dispatch(change('priority', priority)),
  onGasPriceChange: (gasPrice: BigNumber | undefined, isValid: boolean) =>
    void dispatch(change('gasPrice', gasPrice, isValid)),
  // A positive limit below MIN_GAS_ALLOWED is raised to it. Zero and negative numbers go through
  // as they are, so that they are not turned into a limit that looks valid.
  onGasLimitChange: (gasLimit: number) =>
    void dispatch(change('gasLimit', gasLimit > 0 ? Math.max(gasLimit, MIN_GAS_ALLOWED) : gasLimit)),
  onDataChange(data: string) {
    // The change goes first, so that the validation sees the new data.
    dispatch(change('data', data));
    dispatch(validate());
  },
  onPasteClick: (field: 'data') => void dispatch(clickPaste(field)),
  onSettingsCancel: ({ data, priority, gasLimit, priorityInputType, gasPrice }: Settings) =>
    void dispatch(cancelAdvancedSettings(data, priority, gasLimit, priorityInputType, gasPrice)),
  onCalculate() {
    const question = askEntireAmount(getState());
    if (question) dispatch(question);
  },
  onLoaderChange: (isVisible: boolean) => void dispatch(isVisible ? startLoader() : stopLoader()),
  onProceed() {
    // One snapshot serves both the address and the form values, so they belong to the same moment.
    const state = getState();
    const myAddress = getAddress(ETHEREUM)(state) ?? '';
    dispatch(clickSend(toTransactionData(asset, formValues(state), myAddress), asset));
  },
});
