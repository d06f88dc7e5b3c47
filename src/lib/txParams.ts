import type { BigNumber } from './bigNumber';
import type { FeePriority } from './feePriority';
import { add0x } from './hex';

/** An Ethereum transaction that is still to be prepared, or prepared and still to be signed. */
export type TxParams = {
  readonly from: string;
  /** The recipient, or the contract that is called. */
  readonly to?: string;
  /** In wei. */
  readonly value?: BigNumber | string;
  /** "0x" and hexadecimal digits. */
  readonly data?: string;
  /** The gas limit. Without one, or with 0, the preparation finds it. */
  readonly gas?: number;
  /** In wei. Without one the price of the priority counts. */
  readonly gasPrice?: BigNumber;
  /** Without one, or with 0, the preparation takes the next. */
  readonly nonce?: number;
  /** Free nonces below its own, for which an empty payment each leaves first. */
  readonly gaps?: readonly number[];
  /** Only until the preparation. */
  readonly priority?: FeePriority;
};

const FIELDS: readonly (keyof TxParams)[] = [
  'from',
  'to',
  'value',
  'data',
  'gas',
  'gasPrice',
  'nonce',
  'gaps',
  'priority',
];

/**
 * Keeps the fields that a transaction has, and of them those that hold something. One field too many would be found
 * only after the transaction has left, as an address or data without "0x".
 */
export function createTxParams(fields: TxParams): TxParams {
  const { to, data } = fields;
  const prefixed: TxParams = { ...fields, to: to && add0x(to), data: data && add0x(data) };
  return Object.fromEntries(
    FIELDS.map((name) => [name, prefixed[name]] as const).filter(
      ([, value]) => value !== undefined && value !== null && value !== '',
    ),
  ) as TxParams;
}
