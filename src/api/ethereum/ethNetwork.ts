import type { TxParams } from '~/lib/txParams';
import { ethapiReq, ethapiReqOfEach } from './callEndpoint';
import { InvalidTokenAddressError, statusOf } from './errors';
import { type GasEstimate, requestEstimate, toTransactionObject } from './estimate';
import { ethApi } from './ethApi';
import { readHistory, requestPage } from './history';
import type { HistoryEntry } from './schemas';

/**
 * What payments are prepared with. It alone asks contracts, and it passes on every failure, where `ethApi` counts the nonce
 * as 0.
 */
export const ethNetwork = {
  getBalance: ethApi.getBalance,
  getLatestBlock: ethApi.getLatestBlock,
  getTokenBalance: ethApi.getTokenBalance,

  async getNonce(address: string): Promise<number> {
    return (await ethapiReq('getAccountNonce', { address })).nonce;
  },

  getTransactions: (address: string, startBlock = 0, startIndex = 0): Promise<HistoryEntry[]> =>
    readHistory(
      async (start) => {
        const page = await requestPage(address, start);
        if (page.isPartial && !page.next)
          console.error('Paged transactions list but no confirmed transactions');
        return page;
      },
      { block: startBlock, index: startIndex },
    ),

  /** A gas limit in the request counts for the estimate. */
  estimateGas: ({ gas, ...params }: TxParams): Promise<GasEstimate> =>
    requestEstimate(gas ? { ...params, gas } : params),

  async getTokenProperties(token: string): ReturnType<typeof ethApi.getTokenProperties> {
    try {
      return await ethApi.getTokenProperties(token);
    } catch (error) {
      throw statusOf(error) === 404 ? new InvalidTokenAddressError((error as Error).message) : error;
    }
  },

  /** Reads a contract: the call's "0x" answer as it came. */
  callTransaction: (params: TxParams): Promise<string> =>
    ethapiReq('callTransaction', {}, { transactionObject: toTransactionObject(params) }),

  /** The same as each gateway alone tells it, for what none of them is believed without the others. */
  callTransactionOfEach: (params: TxParams): readonly Promise<string>[] =>
    ethapiReqOfEach().map((request) =>
      request('callTransaction', {}, { transactionObject: toTransactionObject(params) }),
    ),
};
