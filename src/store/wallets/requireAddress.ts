import { type SagaGenerator, select } from 'typed-redux-saga';
import type { Blockchain } from '~/lib/asset';
import { getAddress } from './selectors';

/** The user's own address on a blockchain. Fails without one, before anything is asked or bought for nobody. */
export function* requireAddress(blockchain: Blockchain): SagaGenerator<string> {
  const address = yield* select(getAddress(blockchain));
  if (!address) throw new Error(`The wallet has no address on ${blockchain}.`);
  return address;
}
