import { call, race, type SagaGenerator, take } from 'typed-redux-saga';
import { WALLET_REPLACED } from './actions';

/**
 * Makes work fail as soon as another wallet moves in: what it would bring belongs to the former one.
 *
 * @example
 * yield* takeEvery(UPDATE_BALANCES_REQUEST, answer(updateBalancesFailure, forThisWallet(fetchBalances)));
 */
export const forThisWallet = <Values extends unknown[], Result>(
  work: (...values: Values) => SagaGenerator<Result>,
) =>
  function* (...values: Values): SagaGenerator<Result> {
    const { result, replaced } = yield* race({
      result: call(work, ...values),
      replaced: take(WALLET_REPLACED),
    });
    if (replaced) throw new Error('Another wallet has moved in.');
    return result as Result;
  };
