import { path } from '~/lib/url';
import { http } from './http';

/** After so many milliseconds nobody waits for the exchange any more. */
const GIVE_UP_AFTER = 60_000;

/** An order as the exchange keeps it. Amounts are in base units, the zero address stands for Ether. */
export type ListedOrder = {
  readonly id: string;
  /** Unix seconds. */
  readonly added: number;
  /** "buy" or "sell". */
  readonly type?: string;
  readonly offerTokenAddress: string;
  readonly offerTokenAmount: string;
  readonly wantTokenAddress: string;
  readonly wantTokenAmount: string;
  readonly wantTokenAmountFilled: string;
  readonly amountFilled: string;
  readonly amountLocked: string;
  readonly ethTokenRatio: string;
  readonly status: string;
  readonly wantTokenAmountExpectedToBeFilled: string;
};

export async function orderList(tradingWallet: string): Promise<readonly ListedOrder[] | undefined> {
  const { data } = await http.get<{ readonly data?: { readonly results?: readonly ListedOrder[] } }>(
    path`/api/trading-wallet/v1/trading-wallets/${tradingWallet}/orders`,
  );
  return data?.results;
}

// A time-out of the client's own would ask the next gateway, and order twice: these are given up instead.

export const createOrder = (order: object): Promise<{ readonly result: { readonly id: string } }> =>
  giveUp((signal) => http.post('/api/exchange-core/v1/order', order, { signal }));

export const cancelOrder = (cancellation: object): Promise<unknown> =>
  giveUp((signal) => http.patch('/api/exchange-core/v1/order', cancellation, { signal }));

async function giveUp<Answer>(ask: (signal: AbortSignal) => Promise<Answer>): Promise<Answer> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), GIVE_UP_AFTER);
  try {
    return await ask(controller.signal);
  } finally {
    clearTimeout(timer);
  }
}
