import type { Asset } from '~/lib/asset';
import type { AssetWithBalance } from '~/lib/assetWithBalance';
import type { BigNumber } from '~/lib/bigNumber';
import type { FeePriority } from '~/lib/feePriority';
import type { TxParams } from '~/lib/txParams';
import type { Page } from '../../navigator/pageProps';
import { decorateActionsWithType } from '../../shared/actions';
import { createActions, createTypes } from '../pageForm/actions';

const NAMESPACE = 'UI/NEW_TRANSACTION';

/** What the form hands over. A coin's value is in whole units; a token's recipient and quantity stand in the call data. */
export type TransactionData = TxParams | CoinTransfer;
export type CoinTransfer = {
  readonly to: string;
  readonly value: BigNumber;
  readonly priority: FeePriority;
};

/** How the fee is chosen: by one of three priorities, or as a gas price. */
export type PriorityInputType = 'CHIPS' | 'TEXT_INPUT';

const form = createActions(NAMESPACE);
export const TYPES = createTypes(NAMESPACE);

/** The form by which everything is sent. */
export const {
  cleanup,
  change,
  validate,
  setMaxAmount,
  togglePriorityInputType,
  confirmTransactionSummaryDialog,
  send,
  formErrors,
  cancelAdvancedSettings,
  clickEntireAmount,
  calculateEntireAmount,
  clickPaste,
  clickSend,
  setMaxTransferable,
  undoMaxTransferable,
  setAsset,
} = decorateActionsWithType({
  cleanup: form.cleanup,
  change: form.change,
  validate: form.validate,
  setMaxAmount: form.setMaxAmount,
  togglePriorityInputType: form.togglePriorityInputType,
  /** The user has confirmed the payment under review. */
  confirmTransactionSummaryDialog: form.confirmTransactionSummaryDialog,
  send: form.send,
  formErrors: form.formErrors,
  /** Back to the settings before the sheet was opened. */
  cancelAdvancedSettings: (
    data: string | undefined,
    priority: FeePriority,
    gasLimit: number,
    priorityInputType: PriorityInputType,
    gasPrice: BigNumber | null,
  ) =>
    ({
      type: `${NAMESPACE}/CANCEL_ADVANCED_SETTINGS`,
      payload: { data, priority, gasLimit, priorityInputType, gasPrice },
    }) as const,
  clickEntireAmount: () => ({ type: `${NAMESPACE}/CLICK_ENTIRE_AMOUNT` }) as const,
  calculateEntireAmount: (
    sender: string,
    receiver: string | undefined,
    priority: FeePriority,
    /** 0 for what the network expects. */
    gas: number,
    asset: AssetWithBalance,
    data?: string,
  ) =>
    ({
      type: `${NAMESPACE}/CALCULATE_ENTIRE_AMOUNT`,
      payload: { sender, receiver, priority, gas, asset, data },
    }) as const,
  clickPaste: (field: 'address' | 'data') =>
    ({ type: `${NAMESPACE}/CLICK_PASTE`, payload: { field } }) as const,
  clickSend: (transactionData: TransactionData | null, asset: Asset) =>
    ({ type: `${NAMESPACE}/CLICK/SEND`, payload: { transactionData, asset } }) as const,
  /** The amount is all that can be sent, until the user changes it. */
  setMaxTransferable: () => ({ type: `${NAMESPACE}/MAX_TRANSFERABLE/SET` }) as const,
  undoMaxTransferable: () => ({ type: `${NAMESPACE}/MAX_TRANSFERABLE/UNDO` }) as const,
  setAsset: (asset: Asset) => ({ type: `${NAMESPACE}/SET_ASSET`, payload: asset }) as const,
});

export const REVIEW_TRANSACTION_REQUEST = `${NAMESPACE}/REVIEW/REQUEST` as const;
/** Has a payment prepared, reviewed and sent. After a failure the given pages are shown. */
export const reviewTransaction = (
  transactionData: TransactionData,
  asset: Asset,
  onFailPageStack?: readonly Page[],
) => ({ type: REVIEW_TRANSACTION_REQUEST, payload: { transactionData, asset, onFailPageStack } }) as const;
