import type { HistoryEntry } from '~/api/ethereum/schemas';
import { ETHEREUM, etherAsset, getAssetId } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { createTxParams, type TxParams } from '~/lib/txParams';
import type { TransferRequest } from '~/wallet/adapter';
import { tokenTransferFromTxInput } from '~/wallet/transferData';
import { LOST_AFTER, type Note } from './note';

/** What only the sender of an Ethereum transaction can say of it. */
export type Errand = {
  readonly intent?: string;
  /** Tokens that the contract takes out of the wallet when it is called; the quantity in base units. */
  readonly takes?: { readonly token: string; readonly quantity: BigNumber | string };
  /** What is asked for, where the call data also holds rates or limits. */
  readonly essence?: string;
  /** Seconds for which the network is offered it again and again: a day, unless it can do harm later. */
  readonly patience?: number;
};

/** @param time From `getLatestTime`. */
export const toEtherNote = (
  txParams: TxParams,
  hash: string,
  signed: string | undefined,
  time: number,
  errand: Errand = {},
): Note => ({
  hash,
  blockchain: ETHEREUM,
  signed,
  purpose: purposeOf(txParams, errand.essence),
  intent: errand.intent,
  costs: costsOf(txParams, errand.takes),
  expiresAt: time + (errand.patience ?? LOST_AFTER),
  standing: 'leaving',
  nonce: txParams.nonce,
  to: txParams.to?.toLowerCase(),
  gasPrice: txParams.gasPrice,
});

/** Of a transaction that another device has sent from this wallet. */
export const toForeignNote = ({ transaction }: HistoryEntry, time: number): Note => ({
  ...toEtherNote({ ...transaction, data: transaction.input }, transaction.hash, undefined, time),
  standing: 'on its way',
});

const SELECTOR_LENGTH = '0x12345678'.length;

/**
 * The same for the same recipient, function, asset and amount. What goes along with Ether may change from one time to the
 * next, as the word by which a token sale knows its customers.
 */
export function purposeOf(
  { to = '', value, data = '' }: Pick<TxParams, 'to' | 'value' | 'data'>,
  essence?: string,
): string {
  const ether = toBigNumber(value);
  const call = data.toLowerCase().replace(/^0x$/, '');
  const asked = essence ?? (ether.isZero() ? call : call.slice(0, SELECTOR_LENGTH));
  return [to.toLowerCase(), ether.toFixed(), asked].join(' ');
}

/** The same of what is still to be prepared. */
export function purposeOfRequest({ to, data, amount, value }: TransferRequest, essence?: string): string {
  const asked = createTxParams({ from: '', to, data, value: toBigNumber(amount || value) });
  return purposeOf(asked, essence);
}

function costsOf(
  { to = '', value, gas = 0, gasPrice, data }: TxParams,
  takes: Errand['takes'],
): Note['costs'] {
  const transfer = tokenTransferFromTxInput(data);
  const { token, quantity } = takes ?? { token: to, quantity: transfer?.value };
  return {
    [etherAsset.id]: toBigNumber(value).plus(toBigNumber(gasPrice).times(gas)),
    ...(quantity && { [getAssetId(ETHEREUM, token.toLowerCase())]: new BigNumber(quantity) }),
  };
}
