import { Refusal, type Route, type Service } from './http';

export type Chain = {
  /** Makes blocks; the first one takes in all that is pending. */
  mine(blocks: number): Promise<void>;
  /** Unmakes the last blocks: what they held is pending again. */
  takeBack(blocks: number): Promise<void>;
  /** Sends whole coins, or tokens of a symbol or address, and gives the id of the transaction, which is pending. */
  fund(address: string, amount: string, token?: string): Promise<string>;
  /** Forgets a pending transaction, and what spends its coins, as networks do. */
  drop(id: string): Promise<void>;
  state(): Promise<unknown>;
  /** What the public may know of a transaction, an address or a token, if there is one. */
  lookUp(kind: string, id: string): Promise<unknown>;
};

const BLOCK_TIME = 5_000;

type BlocksOrder = { readonly chain?: string; readonly blocks?: number };
type FundOrder = {
  readonly chain: string;
  readonly address: string;
  readonly amount: string;
  readonly token?: string;
  readonly pending?: boolean;
};

/**
 * Takes orders from tests and curious developers. All of them, under `/control`:
 *
 * | order                    | body                                         | what it does                             |
 * | ------------------------ | -------------------------------------------- | ---------------------------------------- |
 * | POST /mine               | { chain?, blocks? }                          | makes blocks, on one chain or on all     |
 * | POST /take-back          | { chain?, blocks? }                          | takes the last blocks back: what they    |
 * |                          |                                              | held is pending again                    |
 * | POST /fund               | { chain, address, amount, token?, pending? } | sends "1.5" coins or tokens, and mines   |
 * |                          |                                              | unless they stay pending; answers { id } |
 * | GET /chains              |                                              | heights, what is pending, all tokens     |
 * | DELETE /transactions/:id |                                              | drops what is pending, on any chain      |
 * | PUT /gas-price           | 90                                           | what gas costs at the least, in Gwei     |
 * | POST, DELETE /faults     | { kind, path?, door?, times?, ... }          | lets requests fail, wait or fall silent  |
 * | PUT, DELETE /documents/* | the fields                                   | changes a hosted document                |
 * | PUT /settings/:key       | the value                                    | signs and publishes a remote setting     |
 * | PUT /identity/:address   | "tier_2", or another state of an identity    | decides on a user's verification         |
 * | PUT /admission/:address  | true or false                                | whether the token sale takes a customer  |
 * | PUT /sale-price          | "0.002"                                      | what a token of the sale costs, in Ether |
 * | POST /exchange/fill      | { id?, part? }                               | trades an order (the latest), or 0.5 of  |
 * |                          |                                              | what is left of it                       |
 * | POST /exchange/logic     |                                              | a newer logic for trading wallets, or a  |
 * | POST /exchange/exchange  |                                              | newer exchange, which the settings then  |
 * |                          |                                              | must name; answers { address }           |
 * | PUT /exchange/           | true or false                                | whether upgrades of trading wallets are  |
 * |         refuse-upgrades  |                                              | reverted                                 |
 * | GET /exchange/orders,    |                                              | all orders; a user's trading wallet and  |
 * |  /exchange/contracts/:of |                                              | the newest exchange                      |
 * | PUT /refuse-strangers    | true or false                                | the hosted backend asks for a sign-in    |
 * | GET /reports, /hits      |                                              | what the maker and the analytics service |
 * |                          |                                              | were told                                |
 */
export function createControl(chains: Readonly<Record<string, Chain>>, lively: boolean): Service {
  const all = Object.values(chains);
  const find = (name: string): Chain => {
    const chain = Object.hasOwn(chains, name) && chains[name];
    if (!chain) throw new Refusal(400, { message: `The chains are ${Object.keys(chains).join(', ')}` });
    return chain;
  };
  const mine = (some: readonly Chain[], blocks: number) =>
    Promise.all(some.map((chain) => chain.mine(blocks)));
  /** An order about the last blocks of one chain, or of all. */
  const blocksRoute = (
    path: string,
    obey: (some: readonly Chain[], blocks: number) => Promise<unknown>,
  ): Route => ({
    method: 'POST',
    path,
    async answer({ body }) {
      const { chain, blocks = 1 } = (body ?? {}) as BlocksOrder;
      await obey(chain ? [find(chain)] : all, blocks);
      return {};
    },
  });
  // A chain that has ended has said so already.
  const clock = lively ? setInterval(() => mine(all, 1).catch(() => undefined), BLOCK_TIME) : undefined;

  return {
    routes: [
      blocksRoute('/control/mine', mine),
      blocksRoute('/control/take-back', (some, blocks) =>
        Promise.all(some.map((chain) => chain.takeBack(blocks))),
      ),
      {
        method: 'POST',
        path: '/control/fund',
        async answer({ body }) {
          const { chain: name, address, amount, token, pending } = body as FundOrder;
          const chain = find(name);
          const id = await chain.fund(address, amount, token).catch((error: Error) => {
            throw new Refusal(400, { message: error.message });
          });
          if (!pending) await chain.mine(1);
          return { body: { id } };
        },
      },
      {
        method: 'DELETE',
        path: '/control/transactions/:id',
        async answer({ params: { id = '' } }) {
          await Promise.all(all.map((chain) => chain.drop(id)));
          return {};
        },
      },
      {
        method: 'GET',
        path: '/control/chains',
        async answer() {
          const states = Object.entries(chains).map(async ([name, chain]) => [name, await chain.state()]);
          return { body: Object.fromEntries(await Promise.all(states)) };
        },
      },
    ],
    close: () => clearInterval(clock),
  };
}
