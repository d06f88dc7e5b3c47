import { isBigNumber } from '~/lib/bigNumber';
import { messageOf } from '~/lib/namedError';
import type { TxParams } from '~/lib/txParams';
import { ethapiReq } from './callEndpoint';
import type { AnswerOf } from './definitions';
import { EthapiServerConnectionError, NO_SERVERS, statusOf } from './errors';

/** How much gas the transaction would use, and what the gas costs (in wei) for each priority. */
export type GasEstimate = AnswerOf<'estimateGas'>;

export async function requestEstimate(params: TxParams): Promise<GasEstimate> {
  try {
    return await ethapiReq('estimateGas', {}, { transactionObject: toTransactionObject(params) });
  } catch (error) {
    throw statusOf(error) === 0 || messageOf(error) === NO_SERVERS
      ? new EthapiServerConnectionError(NO_SERVERS)
      : error;
  }
}

/** The form in which the service takes a transaction that is not to be sent. */
export const toTransactionObject = ({ priority: _, ...params }: TxParams): Record<string, unknown> =>
  Object.fromEntries(
    // In JSON a long big number would become "1e+21".
    Object.entries(params).map(([name, value]) => [name, isBigNumber(value) ? value.toFixed() : value]),
  );
