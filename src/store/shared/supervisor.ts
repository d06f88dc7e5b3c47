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
 * @example
 * yield* takeLatest(NEW_BLOCK, function* ({ payload }: ReturnType<typeof newBlock>) { ... });
 */
export const takeEvery = <A extends Action>(pattern: Pattern, handle: Handler<A>) =>
  effects.takeEvery(pattern, supervised(handle));
export const takeLatest = <A extends Action>(pattern: Pattern, handle: Handler<A>) =>
  effects.takeLatest(pattern, supervised(handle));
export const takeLeading = <A extends Action>(pattern: Pattern, handle: Handler<A>) =>
  effects.takeLeading(pattern, supervised(handle));
