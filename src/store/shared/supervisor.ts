import type { Task } from 'redux-saga';
import * as effects from 'typed-redux-saga';
import { crashReportCaptureException } from '~/api/crashReports';
import type { Action } from './actions';

/**
 * An error that escapes a workflow would end the workflow that started it, and so on up to the root, with every other
 * one. Under the supervisor it is reported and ends only the one it happened in.
 *
 * @example
 * yield* fork(supervised(watchPayments), services);
 */
export const supervised = <Values extends unknown[]>(workflow: (...values: Values) => unknown) =>
  function* (...values: Values): effects.SagaGenerator<void> {
    try {
      yield* effects.call(workflow, ...values);
    } catch (error) {
      report(error);
    }
  };

/** To the console, and from a released application to those who can mend it. */
export function report(error: unknown): void {
  console.error(error);
  crashReportCaptureException(error);
}

/** Starts workflows side by side, in their order, each supervised. They end with the workflow that starts them. */
export function* start<Values extends unknown[]>(
  workflows: readonly ((...values: Values) => unknown)[],
  ...values: Values
): effects.SagaGenerator<void> {
  for (const workflow of workflows) yield* effects.fork(supervised(workflow), ...values);
}

type Pattern = string | string[] | ((action: Action) => boolean);
type Handler<A extends Action> = (action: A) => unknown;

/**
 * The listeners of the workflows, each with supervised handlers. An action that arrives while the last one is still
 * handled is handled beside it (every), in its place (latest), or not at all (leading).
 *
 * The library's own remember the last action until the next one comes, and with it a password.
 *
 * @example
 * yield* takeLatest(NEW_BLOCK, function* ({ payload }: ReturnType<typeof newBlock>) { ... });
 */
export const takeEvery = <A extends Action>(pattern: Pattern, handle: Handler<A>) =>
  listen(function* () {
    yield* effects.fork(supervised(handle), yield* effects.take<A>(pattern));
  });

export const takeLatest = <A extends Action>(pattern: Pattern, handle: Handler<A>) => {
  // A task knows its action. The library holds it as long as it runs, which is as long as it can be cancelled.
  let last: WeakRef<Task> | undefined;
  return listen(function* () {
    const action = yield* effects.take<A>(pattern);
    const running = last?.deref();
    if (running) yield* effects.cancel(running);
    last = new WeakRef(yield* effects.fork(supervised(handle), action));
  });
};

export const takeLeading = <A extends Action>(pattern: Pattern, handle: Handler<A>) =>
  listen(function* () {
    yield* effects.call(supervised(handle), yield* effects.take<A>(pattern));
  });

/** Does `next` over and over, in the background. What it knows leaves with each round, as a loop's own values would not. */
export const listen = (next: () => effects.SagaGenerator<void>) =>
  effects.fork(function* () {
    while (true) yield* next();
  });
