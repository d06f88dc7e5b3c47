import { type Asset, ETHEREUM } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { DEFAULT_PRIORITY, fromEth, fromToken } from '~/wallet/sendForm';
import type { Fields } from '../pageForm/form';
import type { TransactionData } from './actions';

/**
 * What the form asks to be sent.
 *
 * @throws like `fromToken`, for a token and a recipient who cannot be paid.
 */
export function toTransactionData(asset: Asset, fields: Fields, myAddress: string): TransactionData {
  const { address = {}, amount = {}, priority, ...others } = fields;
  const formData = { address, amount, priority, ...others };
  if (asset.isToken) return fromToken(formData, myAddress, asset);
  if (asset.blockchain === ETHEREUM) return fromEth(formData, myAddress);
  return {
    to: address.value ?? '',
    value: amount.value ?? new BigNumber(0),
    priority: priority?.value ?? DEFAULT_PRIORITY,
  };
}
