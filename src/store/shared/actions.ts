import { isPlainRecord } from '~/lib/equality';

/**
 * What the store set-up puts in place of a request's key, so that each request settles alone. Workflows copy it
 * from the request to its outcome unchanged and read nothing from it.
 */
export type Thunk = string | { readonly key: string; readonly id: number };

/** At most these four fields. `error` is true on failures only, whose payload is the error, if there is any. */
export type Action<Type extends string = string, Payload = unknown> = {
  readonly type: Type;
  readonly payload?: Payload;
  readonly error?: boolean;
  readonly meta?: { readonly thunk?: Thunk };
};

const FIELDS = ['type', 'payload', 'error', 'meta'];

export const isValidAction = (value: unknown): value is Action =>
  isPlainRecord(value) &&
  typeof value.type === 'string' &&
  Object.keys(value).every((field) => FIELDS.includes(field));

type Creator = (...values: never[]) => { readonly type: string };
type WithTypes<Creators> = {
  [Key in keyof Creators]: Creators[Key] & {
    readonly type: Creators[Key] extends (...values: never[]) => { readonly type: infer Type } ? Type : never;
  };
};

/** Lets each creator carry the type of its actions, so that reducers and workflows name the type through it. */
export function decorateActionsWithType<Creators extends Record<string, Creator>>(
  creators: Creators,
): WithTypes<Creators> {
  for (const [key, create] of Object.entries(creators)) {
    try {
      Object.defineProperty(create, 'type', { value: create().type });
    } catch (error) {
      console.error(
        `Unable to decorate action ${key} with type, the action generator throws an error.`,
        error,
      );
      Object.defineProperty(create, 'type', {
        get() {
          throw new Error(`Undefined type for ${key} action`);
        },
      });
    }
  }
  return creators as WithTypes<Creators>;
}

type NamedCreator = ((...values: unknown[]) => Action<string, Record<string, unknown>>) & {
  readonly id: string;
};

type Declarations<Key extends string> = Record<Key, readonly string[] | NamedCreator>;

/**
 * Makes a creator from each list of parameter names.
 *
 * @example
 * const { setNewTransfers } = initActionCreators({ setNewTransfers: ['transfers'] }, 'HISTORY-TOKENS');
 * setNewTransfers([]); // { type: 'HISTORY-TOKENS/SET_NEW_TRANSFERS', payload: { transfers: [] } }
 */
export function initActionCreators<Key extends string>(
  declarations: Declarations<Key>,
  namespace?: string,
): Record<Key, NamedCreator>;
export function initActionCreators<Key extends string>(
  namespace: string,
  declarations: Declarations<Key>,
): Record<Key, NamedCreator>;
export function initActionCreators<Key extends string>(
  first: Declarations<Key> | string,
  second?: Declarations<Key> | string,
): Record<Key, NamedCreator> {
  const [declarations, namespace] = (typeof first === 'string' ? [second, first] : [first, second]) as [
    Declarations<Key>,
    string?,
  ];
  const creators = Object.entries<readonly string[] | NamedCreator>(declarations).map(([key, declared]) => [
    key,
    typeof declared === 'function'
      ? declared
      : createNamed(`${namespace ? `${namespace}/` : ''}${toUpperSnakeCase(key)}`, declared),
  ]);
  return Object.fromEntries(creators);
}

function createNamed(type: string, parameters: readonly string[]): NamedCreator {
  const create = (...values: unknown[]): Action =>
    parameters.length === 0
      ? { type }
      : { type, payload: Object.fromEntries(parameters.map((name, index) => [name, values[index]])) };
  return Object.defineProperties(create, {
    id: { value: type },
    toString: { value: () => type },
  }) as unknown as NamedCreator;
}

const toUpperSnakeCase = (key: string): string =>
  key
    .replace(/([a-z])([A-Z])/g, '$1_$2')
    .replace(/([A-Z])([A-Z][a-z])/g, '$1_$2')
    .toUpperCase();
