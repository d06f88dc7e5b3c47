import type { BigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { requestTriple } from '../shared/requests';

export const NAMESPACE = 'OFFERINGS';

/** A token sale, as its hosted document describes it. Nobody signs it, so that nothing is certain to be there. */
export type Offering = {
  /** The token that is sold. */
  readonly offeringBase?: {
    readonly assetAddress?: string;
    readonly decimals?: number;
    readonly img?: string;
    readonly name?: string;
    readonly symbol?: string;
  };
  /** What it is paid with; the first one counts. */
  readonly offeringQuotes?: readonly {
    /** The price of a whole token in whole units of the paying asset. */
    readonly rate?: string;
    /** The contract that sells. */
    readonly offeringAddress?: string;
    /** The paying asset; Ether is "ether". */
    readonly assetAddress?: string;
  }[];
  /** The identity tier that it takes to buy. */
  readonly requiredTier?: number;
};

/** Reads an offering. Each one is waited for alone, under the key and "-" and its id. */
export const {
  key: FETCH_OFFERING,
  REQUEST: FETCH_OFFERING_REQUEST,
  SUCCESS: FETCH_OFFERING_SUCCESS,
  FAILURE: FETCH_OFFERING_FAILURE,
  request: fetchOfferingRequest,
  success: fetchOfferingSuccess,
  failure: fetchOfferingFailure,
} = requestTriple('newer', NAMESPACE, 'FETCH_OFFERING', {
  request: (id: string) => ({ id }),
  success: (id: string, offering: Offering | undefined) => ({ id, offering }),
  identify: (id) => `-${id}`,
});

/** An error's message: by now less would come than the user has been told, and nothing was sent. */
export const LESS_OFFERED = 'LESS_OFFERED';

type Purchase = {
  /** The offering is read anew, and what it says by now counts for the asset and the contract. */
  readonly offeringId?: string;
  /** The paying asset. */
  readonly assetId: string;
  /** The contract that sells. */
  readonly offeringAddress: string;
  /** In whole Ether, as "1.5". */
  readonly value: string;
};

/** Asks whether the user may buy, and prepares the payment. Its key ends in "_" and the contract's address. */
export const {
  key: PREPARE_OFFERING_TRANSACTION,
  REQUEST: PREPARE_OFFERING_TRANSACTION_REQUEST,
  SUCCESS: PREPARE_OFFERING_TRANSACTION_SUCCESS,
  FAILURE: PREPARE_OFFERING_TRANSACTION_FAILURE,
  request: prepareOfferingTransactionRequest,
  success: prepareOfferingTransactionSuccess,
  failure: prepareOfferingTransactionFailure,
} = requestTriple('newer', NAMESPACE, 'PREPARE_OFFERING_TRANSACTION', {
  request: (purchase: Purchase) => purchase,
  /** `fees` are what the payment is expected to cost, in wei. */
  success: (transaction: TxParams, fees: BigNumber) => ({ transaction, fees }),
  identify: ({ offeringAddress }) => `_${offeringAddress}`,
});

/** What the user has been told of an offering. */
export type Promised = { readonly offeringId: string; readonly rate: string };

/** Signs and sends what was prepared, unless the offering gives less than was promised. */
export const {
  key: SEND_OFFERING_TRANSACTION,
  REQUEST: SEND_OFFERING_TRANSACTION_REQUEST,
  SUCCESS: SEND_OFFERING_TRANSACTION_SUCCESS,
  FAILURE: SEND_OFFERING_TRANSACTION_FAILURE,
  request: sendOfferingTransactionRequest,
  success: sendOfferingTransactionSuccess,
  failure: sendOfferingTransactionFailure,
} = requestTriple('newer', NAMESPACE, 'SEND_OFFERING_TRANSACTION', {
  request: (transaction: TxParams, password: string, promised?: Promised) => ({
    transaction,
    password,
    promised,
  }),
});
