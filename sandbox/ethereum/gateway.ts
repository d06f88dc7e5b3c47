/*
 * Translates the backend's HTTP API into calls to the node and to the history of transactions.
 * Questions about an account first go through a common step that reads the address and tells the
 * owner of this module's parts about it; only then is the chain read. Handlers return plain values
 * or throw, and one wrapper turns both into answers, telling an unreachable node from a refused
 * request. The lowest gas price is the only state kept here, set by a control route and used by
 * the estimates.
 */
import { type Address, BaseError, type Hash, HttpRequestError, parseAbi } from 'viem';
import { type Question, Refusal, type Route } from '../http';
import { type History, type HistoryPage, isNamedIn } from './history';
import type { Node } from './node';
import { type Call, readAddress, readCall, readHex, readNumber } from './request';
import type { Token } from './tokens';

type Parts = {
  readonly node: Node;
  readonly history: History;
  readonly tokens: readonly Token[];
  /** Told of each account that somebody asks about, before the answer. */
  readonly meet: (address: Address) => Promise<void>;
};

const ABI = parseAbi([
  'function name() view returns (string)',
  'function symbol() view returns (string)',
  'function decimals() view returns (uint8)',
  'function totalSupply() view returns (uint256)',
  'function balanceOf(address) view returns (uint256)',
]);

/**
 * What a plain payment of ether uses, and the least that any transaction is charged for.
 */
const PAYMENT_GAS = 21_000n;

/** The backend's Ethereum API in front of the node. */
export function gatewayRoutes({ node, history, tokens, meet }: Parts): Route[] {
  /** In wei. */
  let lowestGasPrice = 10e9;

  // Waits for meet, so whatever that changes on the chain is already in the answer. Routes that
  // take an account should get its address from here.
  async function account({ params }: Question): Promise<Address> {
    const address = readAddress(params.address);
    await meet(address);
    return address;
  }

  // Routes without a starting point begin at block 0, place 0, which is the whole history.
  async function page(question: Question): Promise<HistoryPage> {
    const { blockNum = 0, transactionIndex = 0 } = question.params;
    return history.page(await account(question), readNumber(blockNum), readNumber(transactionIndex));
  }

  async function hashes(question: Question) {
    const { transactions, partialResult } = await page(question);
    return { transactions: transactions.map(({ transaction }) => transaction.hash), partialResult };
  }

  // The node client gives bigints, which JSON cannot express, hence the conversion to numbers.
  async function block(which: { blockTag: 'latest' } | { blockHash: Hash }) {
    const { hash, parentHash, number, timestamp } = await node.getBlock(which);
    return { hash, parentHash, number: Number(number), timestamp: Number(timestamp) };
  }

  const balanceOf = async (token: Address, owner: Address): Promise<string> =>
    String(await node.readContract({ address: token, abi: ABI, functionName: 'balanceOf', args: [owner] }));

  /** A token need not have a name, a symbol or decimals. */
  async function describe(address: Address) {
    // A failed read becomes undefined instead of rejecting, so one missing function does not spoil
    // the other two. Name and symbol then fall back to '', while decimals stay undefined, by which
    // tokensOf tells what is no token.
    const read = (functionName: 'name' | 'symbol' | 'decimals') =>
      node.readContract({ address, abi: ABI, functionName }).catch(() => undefined);
    const [name = '', symbol = '', decimals] = await Promise.all([
      read('name'),
      read('symbol'),
      read('decimals'),
    ]);
    return { name, symbol, decimals };
  }

  async function tokenProperties({ params }: Question) {
    const address = readAddress(params.token);
    // Serves as the test for a token: a contract that cannot tell its supply gets a 404. A failure
    // to reach the node is thrown on unchanged, so that the route answers 503 and does not deny
    // that the token exists.
    const totalSupply = await node
      .readContract({ address, abi: ABI, functionName: 'totalSupply' })
      .catch((error: BaseError) => {
        throw isUnreachable(error) ? error : new Refusal(404, { message: `There is no token at ${address}` });
      });
    // Only tokens from the given list have a listing. For others the image and symbol are '', and
    // verified is undefined, which JSON leaves out.
    const listing = tokens.find((token) => token.address === address)?.listing;
    return {
      address,
      standard: 'ERC20',
      ...(await describe(address)),
      totalSupply: String(totalSupply),
      img: listing?.img ?? '',
      verified: listing && '0x01',
      cryptoCompareSymbol: listing?.cryptoCompareSymbol ?? '',
    };
  }

  /** What an account holds of each token that ever moved to or from it. */
  async function tokensOf(owner: Address) {
    const logs = (await history.minedOf(owner)).flatMap((entry) => entry.transactionReceipt?.logs ?? []);
    // One transaction can log transfers between other parties too, so each log is checked for the
    // owner. The set asks each contract once, however often it appears.
    const contracts = new Set(logs.filter((log) => isNamedIn(log, owner)).map((log) => log.address));
    const holdings = await Promise.all(
      [...contracts].map(async (token) => {
        const [balance, properties] = await Promise.all([
          balanceOf(token, owner).catch(() => undefined),
          describe(token),
        ]);
        // Compared with undefined, because a balance of '0' and 0 decimals are both valid: a token
        // that was wholly spent stays listed.
        const isToken = balance !== undefined && properties.decimals !== undefined;
        // Either a list of one pair or an empty list, so that flattening by one level leaves just
        // the pairs of real tokens.
        return isToken ? [[token, { balance, ...properties }] as const] : [];
      }),
    );
    return Object.fromEntries(holdings.flat());
  }

  async function estimateGas(call: Call) {
    // The node also estimates what the sender cannot pay.
    const price = BigInt(call.value ?? 0) + BigInt(call.gasPrice ?? 0) * PAYMENT_GAS;
    // Value plus the fee of a plain payment is the least the sender must own. For 1 ether at 10
    // gwei that is 1.00021 ether. Without a gas price only the value counts.
    if ((await node.getBalance({ address: call.from })) < price)
      throw new Refusal(400, { message: 'Error: base fee exceeds gas limit' });
    const gas = await node.request({ method: 'eth_estimateGas', params: [call] });
    // What the node itself suggests follows the latest payments, ours, and would double with each block.
    const { baseFeePerGas } = await node.getBlock();
    // The base fee is the floor, as a cheaper transaction would not get into a block. A base fee
    // of 1 gwei gives 10, 20 and 40 gwei with the initial lowest price; one of 15 gwei gives 15,
    // 30 and 60.
    const low = Math.max(Number(baseFeePerGas), lowestGasPrice);
    return {
      gas: Number(gas),
      gasPrices: { high: String(low * 4), medium: String(low * 2), low: String(low) },
    };
  }

  // Paths made with get and post are prefixed with /api and have their errors translated. The
  // control route at the end is a bare route, with neither.
  return [
    get('/v3/account/:address/txs', hashes),
    get('/v3/account/:address/txs/from/:blockNum/:transactionIndex', hashes),
    get('/v3/account/:address/txs/details', page),
    get('/v3/account/:address/txs/details/from/:blockNum/:transactionIndex', page),
    get('/v4/account/:address/txs/details/from/:blockNum/:transactionIndex', page),
    get('/v1/account/:address/balance', async (question) => ({
      balance: String(await node.getBalance({ address: await account(question) })),
    })),
    get('/v1/account/:address/nonce', async (question) => ({
      nonce: await node.getTransactionCount({ address: await account(question), blockTag: 'pending' }),
    })),
    get('/v1/account/:address/tokens', async (question) => ({
      tokens: await tokensOf(await account(question)),
    })),
    get('/v1/block/latest', () => block({ blockTag: 'latest' })),
    get('/v1/block/:hash', ({ params }) => block({ blockHash: readHex(params.hash) })),
    post('/v1/transaction/raw', async ({ body }) => {
      // A body of null would make the destructuring throw; with the empty object, readHex is
      // handed undefined instead.
      const { rawTx } = (body ?? {}) as { rawTx?: unknown };
      return { hash: await node.sendRawTransaction({ serializedTransaction: readHex(rawTx) }) };
    }),
    post('/v1/transaction/estimategas', ({ body }) => estimateGas(readCall(body))),
    post('/v1/transaction/call', ({ body }) =>
      node.request({ method: 'eth_call', params: [readCall(body), 'latest'] }),
    ),
    get('/v2/token/:token', tokenProperties),
    get('/v1/token/:token', async (question) => {
      const { cryptoCompareSymbol, ...properties } = await tokenProperties(question);
      return properties;
    }),
    get('/v1/token/:token/balanceof/:address', async (question) => ({
      balance: await balanceOf(readAddress(question.params.token), await account(question)),
    })),
    get('/v1/monitor/blockchainsync', () => 'in sync'),
    get('/v1/monitor/blockchainnode', () => node.request({ method: 'web3_clientVersion' })),
    get('/v1/monitor/versions', () => ({ server: '1.0.0', api: '4.0.0' })),
    get('/v3/monitor/tokens', () => 'parsed'),
    post('/v1/signal/lost', () => ({})),
    {
      method: 'PUT',
      path: '/control/gas-price',
      answer({ body }) {
        // The body is in gwei: 25 becomes 25000000000 wei. It changes later estimates only, not
        // what the node accepts.
        lowestGasPrice = Number(body) * 1e9;
        return {};
      },
    },
  ];
}

const get = (path: string, read: (question: Question) => unknown): Route => route('GET', path, read);
const post = (path: string, read: (question: Question) => unknown): Route => route('POST', path, read);

const route = (method: 'GET' | 'POST', path: string, read: (question: Question) => unknown): Route => ({
  method,
  path: `/api${path}`,
  // The await has to stay inside the try: returning the promise itself would let a rejection pass
  // by the catch.
  async answer(question) {
    try {
      return { body: await read(question) };
    } catch (error) {
      // Refusals thrown by the handlers leave here with their own status and message; only errors
      // of the node client are translated.
      if (!(error instanceof BaseError)) throw error;
      throw isUnreachable(error)
        ? new Refusal(503, { message: 'All requests failed. No servers available' })
        : new Refusal(400, { message: `Error: ${error.details}` });
    }
  },
});

/**
 * The failed request is often wrapped in another error, such as that of a contract call, so the
 * whole chain of causes is walked. With a test function, walk returns null when no cause matches.
 */
const isUnreachable = (error: BaseError): boolean =>
  error.walk((cause) => cause instanceof HttpRequestError) !== null;
