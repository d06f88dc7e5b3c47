import { type SagaGenerator, select } from 'typed-redux-saga';
import { mayTakeMoney } from './selectors';

/**
 * Fails for a contract that may not take money. Whoever has its address from a record that nobody signs asks before anything is
 * prepared, and again before it is signed.
 *
 * @example
 * yield* requireContract(pair.smartContractAddress);
 */
export function* requireContract(contract = ''): SagaGenerator<void> {
  if (!(yield* select(mayTakeMoney(contract))))
    throw new Error(`The contract "${contract}" may not take money.`);
}
