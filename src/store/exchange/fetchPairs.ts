/*
 * Reads the market's pairs from the exchange and turns them into the success actions that carry
 * them. Both sagas go through the same request and the same formatting, and differ in the token
 * they send: the encoded address of the Ethereum wallet, or a signature made with its password.
 * The result is a record by pair key.
 */
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { fetchPairs, type ListedMarketPair, pairsPath } from '~/api/exchange';
import { ETHEREUM } from '~/lib/asset';
import { stripHexPrefix } from '~/lib/hex';
import { toRpcSig } from '~/lib/signature';
import { getAdapters } from '~/wallet/adapters';
import { requireAddress } from '../wallets/requireAddress';
import { getAddress } from '../wallets/selectors';
import { getPairsSuccess, type isPairOwnerRequest, isPairOwnerSuccess, type Pairs } from './actions';
import { type Pair, pairKey } from './markets';

export function* getPairs() {
  const address = yield* select(getAddress(ETHEREUM));
  // Without an address there is no token to encode, yet the pairs are still asked for.
  const token = address && toBase64(address);
  return getPairsSuccess(yield* readPairs(token));
}

/** The answer has more to sell for the owner of a pair, who proves it with a signature. */
export function* checkPairOwner({ payload }: ReturnType<typeof isPairOwnerRequest>) {
  return isPairOwnerSuccess(yield* readPairs(yield* generatePairsSignature(payload.password)));
}

function* readPairs(token: string | undefined): SagaGenerator<Pairs> {
  const { data } = yield* call(fetchPairs, token);
  // An answer without results becomes an empty record and counts as a success.
  return formatPairs(data?.results ?? []);
}

function* generatePairsSignature(password: string): SagaGenerator<string> {
  const address = yield* requireAddress(ETHEREUM);
  const message = utf8ToBytes(JSON.stringify({ path: pairsPath }));
  const sign = () =>
    getAdapters(ETHEREUM).signMessage(message, password, address, { hashingFunction: 'keccak256' });
  const { v, r, s } = yield* call(sign);
  // The hex digits are encoded as text, not as the bytes they stand for: "0x1b" would become "1b",
  // then "MWI=".
  return toBase64(stripHexPrefix(toRpcSig(v, r, s)));
}

const toBase64 = (text: string): string => base64.encode(utf8ToBytes(text));

/** The pairs by their keys. */
export const formatPairs = (pairs: readonly ListedMarketPair[]): Pairs =>
  Object.fromEntries(
    pairs.map(({ fee, minQuoteAmountAllowed, minTier = 0, ...pair }): [string, Pair] => [
      pairKey(pair.base.symbol, pair.quote.symbol),
      { ...pair, minOrder: minQuoteAmountAllowed, fee: Number(fee ?? 0), minTier },
    ]),
  );
