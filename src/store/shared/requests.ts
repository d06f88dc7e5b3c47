import type { Action, Thunk } from './actions';

/**
 * Work that a screen may await is asked for by three actions that share a base: the request, and the success or the
 * failure that answers it. Slices of different ages name them differently:
 *
 * - `newer`: ASSETS/GET_ASSETS/REQUEST, with the key ASSETS/GET_ASSETS
 * - `older`: WALLETS/INIT_WALLET_REQUEST, with the key INIT_WALLET
 * - `suffixed`: TRADING_WALLETS/UPDATE_TRADING_WALLET_REQUEST, with the key TRADING_WALLETS/UPDATE_TRADING_WALLET
 */
const FORMS = { newer: '/', older: '_', suffixed: '_' } as const;
export type RequestForm = keyof typeof FORMS;

type Base<Namespace extends string, Name extends string> = `${Namespace}/${Name}`;
type Outcome = 'REQUEST' | 'SUCCESS' | 'FAILURE';
type TypeOf<
  Form extends RequestForm,
  Namespace extends string,
  Name extends string,
  Part extends Outcome,
> = `${Base<Namespace, Name>}${(typeof FORMS)[Form]}${Part}`;

declare const outcome: unique symbol;

type RequestAction<Type extends string, Payload, Result> = Action<Type, Payload> & {
  readonly payload: Payload;
  readonly meta: { readonly thunk: Thunk };
  /** Known to the compiler alone: what the success will carry. */
  readonly [outcome]: Result;
};
type SuccessAction<Type extends string, Payload> = Action<Type, Payload> & { readonly payload: Payload };
type FailureAction<Type extends string> = Action<Type> & { readonly error: true };

/**
 * The store's dispatch. A request's dispatch gives the payload of the success that answers it, or fails with the error
 * of the failure; any other action comes back as it is.
 *
 * @example
 * const { transaction } = await dispatch(prepareTransaction(asset, to, amount));
 */
export type Dispatch = <Given extends Action>(
  action: Given,
) => Given extends { readonly [outcome]: infer Result } ? Promise<Result> : Given;

/**
 * Defines such a triple: its type texts, its request key and its three creators. `request` and `success` turn the
 * creators' arguments into the payload; without them the action carries none.
 *
 * @example
 * export const {
 *   request: getAssets,
 *   success: getAssetsSuccess, // (assets, thunk)
 *   failure: getAssetsFailure, // (error, thunk)
 *   REQUEST: GET_ASSETS_REQUEST,
 * } = requestTriple('newer', 'ASSETS', 'GET_ASSETS', { success: (assets: Asset[]) => ({ assets }) });
 */
export function requestTriple<
  const Form extends RequestForm,
  const Namespace extends string,
  const Name extends string,
  Arguments extends unknown[] = [],
  Payload = undefined,
  Results extends unknown[] = [],
  Result = undefined,
>(
  form: Form,
  namespace: Namespace,
  name: Name,
  payloads: {
    readonly request?: (...values: Arguments) => Payload;
    readonly success?: (...values: Results) => Result;
    /** What follows the key, with its separator, where screens watch the request for each object apart. */
    readonly identify?: (...values: Arguments) => string;
  } = {},
) {
  const base = `${namespace}/${name}`;
  const typeOf = <Part extends Outcome>(part: Part) =>
    `${base}${FORMS[form]}${part}` as TypeOf<Form, Namespace, Name, Part>;
  const key = (form === 'older' ? name : base) as Form extends 'older' ? Name : Base<Namespace, Name>;
  const REQUEST = typeOf('REQUEST');
  const SUCCESS = typeOf('SUCCESS');
  const FAILURE = typeOf('FAILURE');

  return {
    key,
    REQUEST,
    SUCCESS,
    FAILURE,
    request: (...values: Arguments) =>
      ({
        type: REQUEST,
        ...(payloads.request && { payload: payloads.request(...values) }),
        meta: { thunk: key + (payloads.identify?.(...values) ?? '') },
      }) as unknown as RequestAction<typeof REQUEST, Payload, Result>,
    success: (...values: [...Results, thunk?: Thunk]) => {
      // The results may be left out from the right, the key comes after all of them.
      const count = payloads.success?.length ?? 0;
      const results = values.slice(0, count) as Results;
      return {
        type: SUCCESS,
        ...(payloads.success && { payload: payloads.success(...results) }),
        meta: { thunk: values[count] },
      } as SuccessAction<typeof SUCCESS, Result>;
    },
    failure: (error?: unknown, thunk?: Thunk) =>
      ({ type: FAILURE, payload: error, error: true, meta: { thunk } }) as FailureAction<typeof FAILURE>,
  };
}
