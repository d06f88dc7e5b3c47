import { requestTriple } from '../shared/requests';
import type { CardLevel, PreOrderCard, ProgrammeInfo, UpgradeOption } from './records';

export const NAMESPACE = 'CARDS';

/** How the user reaches the next level: by staking QIR for a while, or by burning them. */
export type ActivationType = 'stake' | 'burn';

/** A level that the user may reach, and what is still missing; amounts in whole QIR, as decimal texts. */
export type MissingUpgrade = UpgradeOption & {
  readonly activationType: ActivationType;
  /** To stake or to burn. */
  readonly requiredAmount: string;
};

export const CARDS_UPDATE_INFO = `${NAMESPACE}/UPDATE_INFO`;
export const updateInfo = (info: ProgrammeInfo) => ({ type: CARDS_UPDATE_INFO, payload: info }) as const;

export const {
  key: GET_PREORDER_CARD_INFO,
  REQUEST: GET_PREORDER_CARD_INFO_REQUEST,
  SUCCESS: GET_PREORDER_CARD_INFO_SUCCESS,
  FAILURE: GET_PREORDER_CARD_INFO_FAILURE,
  request: getPreOrderCardInfo,
  success: getPreOrderCardInfoSuccess,
  failure: getPreOrderCardInfoFailure,
} = requestTriple('newer', NAMESPACE, 'GET_PREORDER_CARD_INFO', {
  success: (data: PreOrderCard) => ({ data }),
});

/** A transaction that upgrades the card. */
export type SentUpgrade = { readonly hash: string; readonly activationType: ActivationType };

/** What such a transaction is noted for, from the moment at which it was signed. */
export const UPGRADE_INTENTS = { stake: 'card-stake', burn: 'card-burn' } as const satisfies Record<
  ActivationType,
  string
>;

/** What comes before QIR are spent for a level: the one before that is still under way, or else what the level takes now. */
export const {
  key: FIND_UPGRADE,
  REQUEST: FIND_UPGRADE_REQUEST,
  SUCCESS: FIND_UPGRADE_SUCCESS,
  FAILURE: FIND_UPGRADE_FAILURE,
  request: findUpgrade,
  success: findUpgradeSuccess,
  failure: findUpgradeFailure,
} = requestTriple('newer', NAMESPACE, 'FIND_UPGRADE', {
  request: (level: CardLevel) => ({ level }),
  success: (found: { readonly underWay: SentUpgrade } | { readonly next: MissingUpgrade }) => found,
});

export const START_TRANSACTION_STATUS_UPDATER = `${NAMESPACE}/START_TRANSACTION_STATUS_UPDATER`;
/** Follows the transaction that upgrades the card, and says how it ended in place of the dialog that waits for it. */
export const startTransactionStatusUpdater = ({ hash, activationType }: SentUpgrade) =>
  ({ type: START_TRANSACTION_STATUS_UPDATER, payload: { hash, activationType } }) as const;

export const STOP_TRANSACTION_STATUS_UPDATER = `${NAMESPACE}/STOP_TRANSACTION_STATUS_UPDATER`;
export const stopTransactionStatusUpdater = () => ({ type: STOP_TRANSACTION_STATUS_UPDATER }) as const;
