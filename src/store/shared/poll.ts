import { call, delay, race, type SagaGenerator, take } from 'typed-redux-saga';
import type { Action } from './actions';
import { supervised } from './supervisor';

/**
 * Does some work at once, then again each time `interval` milliseconds have passed since it ended, until it is
 * cancelled. A round that fails is reported, and the next one comes all the same.
 */
export function* repeat<Values extends unknown[]>(
  interval: number,
  work: (...values: Values) => unknown,
  ...values: Values
): SagaGenerator<never> {
  while (true) {
    yield* call(supervised(work), ...values);
    yield* delay(interval);
  }
}

/**
 * Repeats some work from each `start` action until the next `stop`. While it repeats, further starts are ignored.
 *
 * @example
 * yield* fork(pollBetween, START_TRADES_UPDATER, STOP_TRADES_UPDATER, 5000, function* (start: StartTrades) {
 *   yield* put(getTrades(start.payload.base, start.payload.quote));
 * });
 */
export function* pollBetween<Start extends Action>(
  start: string | string[],
  stop: string | string[],
  interval: number,
  work: (start: Start) => unknown,
): SagaGenerator<never> {
  while (true) {
    const started = (yield* take(start)) as Start;
    yield* race({
      polling: call(repeat, interval, work as (start: Action) => unknown, started),
      stopped: take(stop),
    });
  }
}
