/*
 * Describes the service as one table, from which both the requests and their types are drawn. A
 * caller names an entry; `ethApiFactory` fills its path, sends it with its verb and passes the
 * answer through `responseBody`, whose result the caller gets. The types at the end read the same
 * table, so a changed path parameter or answer rule shows up at compile time wherever it is used.
 * Records are closed: a field that the service adds is refused until it is listed here.
 */
import {
  boolean,
  type Checked,
  ignoring,
  list,
  mapOf,
  type Rule,
  record,
  required,
  text,
} from '~/lib/schema';
import { decimalPlaces, ethAddress, hex0x } from './rules';
import { schemas } from './schemas';

/**
 * The wide shape that the table's entries must satisfy. `ethApiFactory` also reads an entry
 * through it, because the exact types of the entries differ in which optional fields they have at
 * all.
 */
export type Endpoint = {
  /**
   * A "get" goes out with its address alone. The body, and the timeout that depends on
   * `repeatable`, are passed on only with a "post".
   */
  readonly verb: 'get' | 'post';
  /** Each of `params` stands in it behind a colon. */
  readonly path: string;
  /**
   * The keys must match the words behind the colons in `path`. The compiler does not compare the
   * two, so rename them together.
   */
  readonly params?: Readonly<Record<string, Rule<unknown>>>;
  readonly requestBody?: Rule<unknown>;
  /** Without one the answer is handed on as it came. */
  readonly responseBody?: Rule<unknown>;
  /** The same request may reach a second gateway without doing its work twice. */
  readonly repeatable?: boolean;
};

const { ethBlockHash, ethBlockNumber, ethGas, ethNonce, ethTimestamp, ethTransactionHash, ethValue } =
  schemas;

const account = { address: ethAddress };
/**
 * A place on the chain is a block and an index inside it, and both end the path: "/from/100/4"
 * asks from index 4 of block 100 on.
 */
const accountFrom = { ...account, blockNum: ethBlockNumber, transactionIndex: schemas.ethTransactionIndex };
const hashes = record({ transactions: list(ethTransactionHash), partialResult: boolean });
const details = record({ transactions: list(schemas.txDataSchema), partialResult: boolean });
const balance = record({ balance: required(ethValue) });
const block = record({
  hash: required(ethBlockHash),
  parentHash: required(ethBlockHash),
  number: required(ethBlockNumber),
  timestamp: required(ethTimestamp),
});
const textIfAny = ignoring('', text);
/**
 * A bare set of fields and not yet a record, so that the newer endpoint can spread it and add
 * `cryptoCompareSymbol`, which the V1 answer may not contain. `decimals` is not marked as required
 * here, though a holding in `getAccountTokens` must have it.
 */
const tokenProperties = {
  address: required(ethAddress),
  standard: textIfAny,
  name: textIfAny,
  symbol: textIfAny,
  decimals: decimalPlaces,
  totalSupply: required(ethValue),
  img: textIfAny,
  verified: hex0x(),
};
/**
 * Estimates and calls share this wrapper: the transaction is sent one level down, under the key
 * `transactionObject`.
 */
const transactionObject = record({ transactionObject: required(schemas.ethSendTransactionObjectSchema) });

/** The Ethereum service of the gateways, below "/api". */
export const api = {
  getAccountTxs: {
    verb: 'get',
    path: '/v3/account/:address/txs',
    params: account,
    responseBody: hashes,
  },
  getAccountTxsFrom: {
    verb: 'get',
    path: '/v3/account/:address/txs/from/:blockNum/:transactionIndex',
    params: accountFrom,
    responseBody: hashes,
  },
  getAccountTxsDetails: {
    verb: 'get',
    path: '/v3/account/:address/txs/details',
    params: account,
    responseBody: details,
  },
  getAccountTxsDetailsFromV3: {
    verb: 'get',
    path: '/v3/account/:address/txs/details/from/:blockNum/:transactionIndex',
    params: accountFrom,
    responseBody: details,
  },
  getAccountTxsDetailsFromV4: {
    verb: 'get',
    path: '/v4/account/:address/txs/details/from/:blockNum/:transactionIndex',
    params: accountFrom,
    responseBody: details,
  },
  getAccountBalance: {
    verb: 'get',
    path: '/v1/account/:address/balance',
    params: account,
    responseBody: balance,
  },
  getAccountNonce: {
    verb: 'get',
    path: '/v1/account/:address/nonce',
    params: account,
    responseBody: record({ nonce: required(ethNonce) }),
  },
  getLatestBlock: { verb: 'get', path: '/v1/block/latest', responseBody: block },
  getBlock: { verb: 'get', path: '/v1/block/:hash', params: { hash: ethBlockHash }, responseBody: block },
  sendRawTransaction: {
    verb: 'post',
    path: '/v1/transaction/raw',
    requestBody: record({ rawTx: required(hex0x()) }),
    responseBody: record({ hash: required(ethTransactionHash) }),
    repeatable: true,
  },
  estimateGas: {
    verb: 'post',
    path: '/v1/transaction/estimategas',
    requestBody: transactionObject,
    responseBody: record({ gas: required(ethGas), gasPrices: required(schemas.gasPriceClasses) }),
    repeatable: true,
  },
  callTransaction: {
    verb: 'post',
    path: '/v1/transaction/call',
    requestBody: transactionObject,
    // One word: no contract is asked for more, and to read a longer amount may take minutes.
    responseBody: hex0x({ maxBytes: 32 }),
    repeatable: true,
  },
  getTokenProperties: {
    verb: 'get',
    path: '/v2/token/:token',
    params: { token: ethAddress },
    responseBody: record({ ...tokenProperties, cryptoCompareSymbol: textIfAny }),
  },
  getTokenPropertiesV1: {
    verb: 'get',
    path: '/v1/token/:token',
    params: { token: ethAddress },
    responseBody: record(tokenProperties),
  },
  getTokenBalance: {
    verb: 'get',
    path: '/v1/token/:token/balanceof/:account',
    params: { token: ethAddress, account: ethAddress },
    responseBody: balance,
  },
  getAccountTokens: {
    verb: 'get',
    path: '/v1/account/:address/tokens',
    params: account,
    responseBody: record({
      tokens: mapOf(
        /^0x[\da-f]{40}$/i,
        record({
          balance: required(ethValue),
          name: textIfAny,
          symbol: textIfAny,
          decimals: required(decimalPlaces),
        }),
      ),
    }),
  },
  getMonitorSyncStatus: { verb: 'get', path: '/v1/monitor/blockchainsync', responseBody: text },
  getMonitorBlockChainNode: { verb: 'get', path: '/v1/monitor/blockchainnode', responseBody: text },
  versions: {
    verb: 'get',
    path: '/v1/monitor/versions',
    responseBody: record({ server: required(text), api: required(text) }),
  },
  getTokensParsingMessage: { verb: 'get', path: '/v3/monitor/tokens', responseBody: text },
  signalLostTransaction: {
    verb: 'post',
    path: '/v1/signal/lost',
    requestBody: record({ wallet: required(ethAddress), hash: required(ethTransactionHash) }),
  },
} as const satisfies Record<string, Endpoint>;

export type EndpointName = keyof typeof api;

/**
 * What a caller has to pass for the path: for `getAccountTxsFrom` an object with `address`,
 * `blockNum` and `transactionIndex`, each as text or number. An endpoint without `params` takes
 * only an empty object, as in `ethapiReq('getLatestBlock', {})`. This works because the table uses
 * `satisfies`; a type annotation in its place would hide which entry has which keys.
 */
export type ParamsOf<Name extends EndpointName> = (typeof api)[Name] extends { readonly params: infer Params }
  ? { readonly [Param in keyof Params]: string | number }
  : Readonly<Record<string, never>>;

/**
 * The type that the endpoint's rule yields, or unknown where there is no rule, as for
 * `signalLostTransaction`. `ethApiFactory` casts its result to this type, so it is only as true as
 * the rule that ran.
 */
export type AnswerOf<Name extends EndpointName> = (typeof api)[Name] extends {
  readonly responseBody: infer Body;
}
  ? Checked<Body>
  : unknown;
