import { decimal, unixTime } from '~/lib/quantityRules';
import { type Checked, open, required, sifted, text } from '~/lib/schema';
import { path } from '~/lib/url';
import { ethAddress } from './ethereum/rules';
import { http } from './http';

/** After so many milliseconds nobody waits for the exchange any more. */
const GIVE_UP_AFTER = 60_000;

/** An order as the exchange keeps it. Amounts are in base units, the zero address stands for Ether. */
export type ListedOrder = Checked<typeof listedOrder>;
export const orderFields = {
  id: required(text),
  added: required(unixTime),
  offerTokenAddress: required(ethAddress),
  offerTokenAmount: required(decimal),
  wantTokenAddress: required(ethAddress),
  wantTokenAmount: required(decimal),
  wantTokenAmountFilled: decimal,
  amountFilled: decimal,
  amountLocked: required(decimal),
  ethTokenRatio: required(decimal),
  status: required(text),
  wantTokenAmountExpectedToBeFilled: required(decimal),
};
const listedOrder = open({
  ...orderFields,
  /** "buy" or "sell". */
  type: text,
});

const listBody = open({ data: open({ results: sifted(listedOrder) }) });

export async function orderList(tradingWallet: string): Promise<readonly ListedOrder[] | undefined> {
  const address = path`/api/trading-wallet/v1/trading-wallets/${tradingWallet}/orders`;
  return (await http.get(address).then(listBody)).data?.results;
}

// A time-out of the client's own would ask the next gateway, and order twice: these are given up instead.

/** An order that stands is answered with its id, as `result.id`. */
export const createOrder = (order: object): Promise<unknown> =>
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
