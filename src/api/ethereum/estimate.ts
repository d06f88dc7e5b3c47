import { isBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { ethapiReq } from './callEndpoint';
import type { AnswerOf } from './definitions';

/** How much gas the transaction would use, and what the gas costs (in wei) for each priority. */
export type GasEstimate = AnswerOf<'estimateGas'>;

export const requestEstimate = (params: TxParams): Promise<GasEstimate> =>
  ethapiReq('estimateGas', {}, { transactionObject: toTransactionObject(params) });

/** The form in which the service takes a transaction that is not to be sent. */
export const toTransactionObject = ({
  priority: _,
  gaps: __,
  ...params
}: TxParams): Record<string, unknown> =>
  Object.fromEntries(
    // In JSON a long big number would become "1e+21".
    Object.entries(params).map(([name, value]) => [name, isBigNumber(value) ? value.toFixed() : value]),
  );
