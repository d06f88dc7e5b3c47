import type { BigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { ethapiReq, ethapiReqOfEach } from './callEndpoint';
import { type GasEstimate, requestEstimate } from './estimate';
import { type Page, type Position, readHistory, requestPage } from './history';
import type { HistoryEntry } from './schemas';

const RETRIES = 5;

/** Reads and writes the Ethereum network through the gateways. Amounts are in base units. */
export const ethApi = {
  async getBalance(address: string): Promise<BigNumber> {
    return (await ethapiReq('getAccountBalance', { address })).balance;
  },

  /** The next nonce as the network knows it, 0 when nobody can say. */
  async getNonce(address: string): Promise<number> {
    try {
      return (await ethapiReq('getAccountNonce', { address })).nonce;
    } catch {
      return 0;
    }
  },

  getLatestBlock: () => ethapiReq('getLatestBlock', {}),

  /** The account's transactions from a place on the chain on, with the pending ones. A page that fails is retried. */
  getTransactions: (
    address: string,
    startBlock = 0,
    startIndex = 0,
    retries = RETRIES,
  ): Promise<HistoryEntry[]> =>
    readHistory((start) => readPage(address, start, retries), { block: startBlock, index: startIndex }),

  /** Hands a signed transaction ("0x" text) to every gateway, side by side. */
  sendTransaction: (rawTx: string): readonly Promise<unknown>[] =>
    ethapiReqOfEach().map((request) => request('sendRawTransaction', {}, { rawTx })),

  getEstimatedGas: ({ gas, ...params }: TxParams): Promise<GasEstimate> => requestEstimate(params),

  getTokenProperties: (token: string) => ethapiReq('getTokenProperties', { token }),

  async getTokenBalance(token: string, account: string): Promise<BigNumber> {
    return (await ethapiReq('getTokenBalance', { token, account })).balance;
  },
};

async function readPage(address: string, start: Position, retries: number): Promise<Page> {
  let from = start;
  for (let left = retries; ; left -= 1) {
    try {
      const page = await requestPage(address, from, start);
      if (page.isPartial && !page.next) throw new Error('The page leads nowhere');
      return page;
    } catch (error) {
      console.error('Error during recovery of address history', error);
      if (left <= 0) {
        console.error('Error while retrieving history', error);
        throw error;
      }
      // The network may have changed its mind about the block, and with it about the places inside.
      from = { block: start.block, index: 0 };
    }
  }
}
