import { BigNumber } from '~/lib/bigNumber';
import type { CoinChoice, TransferRequest } from '~/wallet/adapter';
import type { PreparedPayment } from '~/wallet/coinAdapter';
import { coinIdOf, type SignedTransaction } from '~/wallet/coins/transaction';
import { isGivenUp, isUnderWay, LOST_AFTER, type Note } from './note';
import { findRivals } from './rivals';

/** @param time From `getLatestTime`. */
export const toCoinNote = (
  payment: PreparedPayment,
  { hash, hex, inputs }: SignedTransaction,
  time: number,
): Note => ({
  hash,
  blockchain: payment.blockchain,
  signed: hex,
  purpose: purposeOfCoins({ to: payment.to, amount: payment.amount.value }),
  costs: { [payment.amount.asset.id]: payment.amount.value.plus(payment.fee.value) },
  expiresAt: time + LOST_AFTER,
  standing: 'leaving',
  coins: inputs,
});

/** The same for the same recipient and amount, of which the chain takes whole base units. */
export const purposeOfCoins = ({ to = '', amount = 0 }: Pick<TransferRequest, 'to' | 'amount'>): string =>
  `${to} ${new BigNumber(amount).toFixed(0, BigNumber.ROUND_DOWN)}`;

/**
 * What the next payment may spend. It shares a coin with each one that was given up, so that the chain can take only one of
 * the two. Who pays the same again while a third one holds those coins spends the change of that one.
 */
export function findChoice(notes: readonly Note[], request: TransferRequest): CoinChoice {
  const coinIdsOf = ({ coins = [] }: Note) => coins.map(coinIdOf);
  const givenUp = notes.filter(isGivenUp);
  const again = givenUp.filter(({ purpose }) => purpose === purposeOfCoins(request));
  return {
    held: notes.filter(isUnderWay).flatMap(coinIdsOf),
    contested: [...givenUp.map(coinIdsOf), ...again.map((note) => findRivals(note, notes))],
  };
}
