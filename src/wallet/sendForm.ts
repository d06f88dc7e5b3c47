import type { Asset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { toWei } from '~/lib/ethereumUnits';
import { type FeePriority, MEDIUM } from '~/lib/feePriority';
import { add0x } from '~/lib/hex';
import type { TxParams } from '~/lib/txParams';
import { PLAIN_GAS } from './gas';
import { encodeTransfer } from './transferData';

export const DEFAULT_PRIORITY = MEDIUM;
/** The priority is chosen from chips, not typed. */
export const DEFAULT_PRIORITY_INPUT_TYPE = 'CHIPS';
/** The preparation finds the limit. */
export const DEFAULT_GAS = 0;
/** The price of the priority counts. */
export const DEFAULT_GAS_PRICE = null;
export const MIN_GAS = 0;
/** What the plainest transaction uses: a lower limit, other than 0, is raised to it. */
export const MIN_GAS_ALLOWED = PLAIN_GAS;
export const MAX_GAS = 1000000;

type Field<Value> = { readonly value?: Value };
export type SendFormData = {
  /** In whole units. */
  readonly amount: Field<BigNumber | string>;
  readonly address: Field<string>;
  readonly priority?: Field<FeePriority>;
  readonly gasLimit?: Field<number>;
  /** In gwei. */
  readonly gasPrice?: Field<BigNumber | string | null>;
  readonly data?: Field<string>;
};

export function fromEth(formData: SendFormData, sender: string): TxParams {
  const { amount, address, data } = formData;
  return {
    from: sender,
    value: inWei(amount.value, 'ether'),
    to: address.value,
    ...feesOf(formData),
    ...(data?.value && { data: add0x(data.value) }),
  };
}

/** @throws like `encodeTransfer` when the form holds no valid recipient or amount. */
export function fromToken(
  formData: SendFormData,
  sender: string,
  token: Pick<Asset, 'address' | 'decimals'>,
): TxParams {
  const { amount, address } = formData;
  const quantity = new BigNumber(amount.value || 0).shiftedBy(token.decimals);
  return {
    from: sender,
    to: token.address,
    ...feesOf(formData),
    data: encodeTransfer(address.value ?? '', quantity),
  };
}

const feesOf = ({ priority, gasLimit, gasPrice }: SendFormData): Partial<TxParams> => ({
  priority: priority?.value || DEFAULT_PRIORITY,
  gas: gasLimit?.value || DEFAULT_GAS,
  ...(gasPrice?.value && { gasPrice: inWei(gasPrice.value, 'gwei') }),
});

/** Typed decimals beyond a wei are cut off: no transaction can carry them. */
const inWei = (value: BigNumber | string | undefined, unit: 'ether' | 'gwei'): BigNumber =>
  toWei(new BigNumber(value || 0), unit).integerValue(BigNumber.ROUND_DOWN);
