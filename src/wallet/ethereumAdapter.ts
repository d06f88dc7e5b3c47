import { bytesToHex } from '@noble/hashes/utils.js';
import { ethApi } from '~/api/ethereum/ethApi';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { createEthTokenAsset, etherAsset, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { type FeePriority, MEDIUM } from '~/lib/feePriority';
import { nameOf } from '~/lib/namedError';
import { lookUp } from '~/lib/ownKey';
import { type EthereumSignature, hashPersonalMessage, keccak256 } from '~/lib/signature';
import { createTxParams, type TxParams } from '~/lib/txParams';
import type { TransferRequest, WalletAdapter } from './adapter';
import { hashTransaction, isTaken } from './broadcast';
import { CONNECTION_ERROR, GENERIC_ERROR, INSUFFICIENT_FUNDS } from './errorCodes';
import {
  createEthTransaction,
  type EthereumDetails,
  type SentTransaction,
  toSentTransaction,
} from './ethereumTransaction';
import { gasOfGaps, prepareGasParams } from './gas';
import { signMsgHash, signTx } from './signing';
import type { Transaction } from './transaction';
import { serializeUnsigned } from './unsignedTransaction';
import { InvalidPasswordError, vault } from './vault';

export type PreparedTransaction = {
  /** The adapter leaves out the nonce: only the store knows which ones are taken. */
  readonly txParams: TxParams;
  /** What the transaction is expected to use, with all that leaves before it, without the buffer that its limit has. */
  readonly estimatedGas: number;
};

type Common = WalletAdapter<PreparedTransaction, SentTransaction, TxParams>;

export type EthereumAdapter = Omit<Common, 'getTransactions'> & {
  getTransactions(fromBlock?: number, fromIndex?: number): Promise<Transaction<EthereumDetails>[]>;
  /** Takes the password key and gives "0x" and the signed transaction. Throws when the key does not fit. */
  signTransaction(passwordKey: Uint8Array, request: TxParams): string;
  /** Signs the bytes as wallets sign texts, or with "keccak256" their plain hash. */
  signMessage(
    message: Uint8Array,
    password: string,
    signingAddress: string,
    options?: { readonly hashingFunction?: 'keccak256' },
  ): Promise<EthereumSignature>;
};

const ERROR_CODES = {
  EthapiServerConnectionError: CONNECTION_ERROR,
  EthapiGasLimitExceededError: INSUFFICIENT_FUNDS,
};

/** Says by one of the error codes why something was not prepared. */
export const toErrorCode = (cause: unknown): Error =>
  new Error(lookUp(ERROR_CODES, nameOf(cause)) ?? GENERIC_ERROR, { cause });

/** What the network answers, or one of the error codes. */
export const answerOrCode = <Answer>(answer: Promise<Answer>): Promise<Answer> =>
  answer.catch((error) => Promise.reject(toErrorCode(error)));

export const ethereumAdapter = factory(vault);

export function factory(keyHolder: typeof vault): EthereumAdapter {
  let opened: { readonly address: string; nonce: number } | undefined;

  function getWallet() {
    if (!opened) throw new Error('The Ether wallet is locked.');
    return opened;
  }

  async function loadKeyStore() {
    if (!keyHolder.isInitialized()) await keyHolder.load();
    return keyHolder.getKeystore();
  }

  async function prepare(request: TransferRequest): Promise<PreparedTransaction> {
    const { address } = getWallet();
    const working = createTxParams({
      from: address,
      to: request.to,
      gas: request.extra?.gas,
      gasPrice: request.extra?.gasPrice,
      gaps: request.extra?.gaps,
      priority: (request.priority as FeePriority | undefined) ?? MEDIUM,
      value: toBigNumber(request.amount || request.value),
      data: request.data,
    });
    const { held = 0, spendable = 0, leastGasPrice, agreedGasPrice } = request.extra ?? {};
    const estimate = await ethNetwork.estimateGas(working);
    const left = BigNumber.max((await ethApi.getBalance(address)).minus(held), spendable);
    const priced = { ...working, gasPrice: agreedGasPrice ?? working.gasPrice };
    const { priority: _, ...txParams } = prepareGasParams(priced, estimate, left, leastGasPrice);
    return { txParams, estimatedGas: estimate.gas + gasOfGaps(txParams) };
  }

  const adapter: EthereumAdapter = {
    async init(publicKey) {
      // A second unlock keeps what is known of the wallet, which the network may not know yet.
      if (opened?.address !== publicKey) opened = { address: publicKey, nonce: 0 };
      await adapter.getData({});
    },

    /** The first address is the wallet's, however many follow. A key store that was just made has none yet. */
    async generatePublicKey(password) {
      const keyStore = await loadKeyStore();
      if (keyStore.restoreFirstAddress(await keyHolder.password2key(password))) {
        keyHolder.save();
        await keyHolder.written;
      }
      return `0x${keyStore.getAddresses()[0]}`;
    },

    getAddress: () => getWallet().address,

    async getAsset(address) {
      if (!address) return etherAsset;
      const token = await ethApi.getTokenProperties(address).catch((error: unknown) => {
        const failure = toErrorCode(error);
        if (failure.message === CONNECTION_ERROR) throw failure;
      });
      // Many contracts name no decimals. Left out, their tokens would look as if they were still to be found.
      return token
        ? createEthTokenAsset({ ...token, address: address.toLowerCase(), decimals: token.decimals ?? 0 })
        : null;
    },

    async getAssetBalance(assetAddress) {
      try {
        const { address } = getWallet();
        return assetAddress === INTERNAL_ETHER_ADDRESS
          ? await ethApi.getBalance(address)
          : await ethApi.getTokenBalance(assetAddress, address);
      } catch {
        return 0;
      }
    },

    /** The highest nonce that anybody knows is the next one: the network may not have heard of the last payment. */
    async getData({ nonce = 0 }) {
      const wallet = getWallet();
      const known = await ethApi.getNonce(wallet.address);
      wallet.nonce = Math.max(nonce, wallet.nonce, known);
      return { address: wallet.address, nonce: wallet.nonce };
    },

    async getLatestBlock() {
      try {
        const { number, hash, timestamp } = await ethApi.getLatestBlock();
        return { id: number, hash, timestamp: Number(timestamp) };
      } catch {
        return null;
      }
    },

    async getTransactions(fromBlock = 0, fromIndex = 0) {
      const { address } = getWallet();
      const history = await ethApi.getTransactions(address, fromBlock, fromIndex);
      return history.map((details) => createEthTransaction(details, address));
    },

    async prepareTransaction(request) {
      try {
        return await prepare(request);
      } catch (error) {
        throw toErrorCode(error);
      }
    },

    reset() {
      opened = undefined;
    },

    async sendTransaction(request, password) {
      const passwordKey = await keyHolder.password2key(password);
      const rawTransaction = adapter.signTransaction(passwordKey, request);
      if (!(await adapter.broadcast(rawTransaction))) throw new Error(CONNECTION_ERROR);
      if (opened) opened.nonce = Math.max(opened.nonce, (request.nonce ?? 0) + 1);
      return toSentTransaction(request, hashTransaction(rawTransaction));
    },

    signTransaction: (passwordKey, request) =>
      `0x${signTx(
        keyHolder.getKeystore(),
        passwordKey,
        serializeUnsigned(request),
        request.from.toLowerCase(),
      )}`,

    broadcast: (rawTransaction) => isTaken(ethApi.sendTransaction(rawTransaction)),

    async signMessage(message, password, signingAddress, { hashingFunction } = {}) {
      const keyStore = await loadKeyStore();
      const hash = hashingFunction === 'keccak256' ? keccak256(message) : hashPersonalMessage(message);
      const passwordKey = await keyHolder.password2key(password);
      if (!keyStore.isDerivedKeyCorrect(passwordKey)) throw new InvalidPasswordError('Invalid Password');
      return signMsgHash(keyStore, passwordKey, bytesToHex(hash), signingAddress.toLowerCase());
    },
  };
  return adapter;
}
