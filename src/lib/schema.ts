import { isPlainRecord, type PlainRecord } from './equality';
import { namedError, nameOf } from './namedError';

/**
 * A rule takes a value from outside and hands back the converted one, or fails at the first thing that is wrong.
 * `undefined` stands for an absent value.
 *
 * @example
 * const token = record({ name: required(text), decimals: count, symbol: ignoring('', text) });
 * token({ name: 'Dai', decimals: '18', symbol: '' }); // { name: 'Dai', decimals: 18 }
 * token({ name: 'Dai', owner: 'me' }); // ValidationError: "owner" is not allowed
 */
export type Rule<T> = (value: unknown) => T;
type RequiredRule<T> = Rule<T> & { readonly isRequired: true };

/** What a rule hands back. */
export type Checked<R> = R extends Rule<infer T> ? T : never;

export type Fields = Readonly<Record<string, Rule<unknown>>>;
type RequiredName<F> = { [Name in keyof F]: F[Name] extends RequiredRule<unknown> ? Name : never }[keyof F];
export type RecordOf<F extends Fields> = {
  readonly [Name in RequiredName<F>]: Exclude<Checked<F[Name]>, undefined>;
} & { readonly [Name in Exclude<keyof F, RequiredName<F>>]?: Exclude<Checked<F[Name]>, undefined> };

export class ValidationError extends namedError('ValidationError') {
  constructor(
    readonly reason: string,
    /** Where the value stands, as "transactions.3.hash". */
    readonly field = '',
  ) {
    super(field ? `"${field}" ${reason}` : reason);
  }
}

export function fail(reason: string): never {
  throw new ValidationError(reason);
}

/** Fields are optional unless they are wrapped in this. */
export const required = <T>(rule: Rule<T>): RequiredRule<T> =>
  Object.assign((value: unknown) => rule(value), { isRequired: true as const });

/** A closed record: a field that is not listed fails. */
export function record<F extends Fields>(fields: F): Rule<RecordOf<F>> {
  const listed = Object.entries(fields).map(([name, rule]) => ({
    name,
    rule,
    isRequired: 'isRequired' in rule,
  }));
  return (value) => {
    if (!isPlainRecord(value)) fail('needs to be a record');
    for (const name in value) if (!Object.hasOwn(fields, name)) at(name, fail, 'is not allowed');
    const checked: Record<string, unknown> = {};
    for (const { name, rule, isRequired } of listed) {
      const given = value[name];
      const result = given === undefined ? undefined : at(name, rule, given);
      if (result !== undefined) checked[name] = result;
      else if (isRequired) at(name, fail, 'is required');
    }
    return checked as RecordOf<F>;
  };
}

/**
 * What can be used of a record that others write: the listed fields that keep to their rules. All else is left out, and
 * the record fails only for want of a `required` field.
 */
export const excerpt =
  <F extends Fields>(fields: F): Rule<RecordOf<F>> =>
  (value) => {
    if (!isPlainRecord(value)) fail('needs to be a record');
    const taken: Record<string, unknown> = {};
    for (const [name, rule] of Object.entries(fields)) {
      const given = Object.hasOwn(value, name) ? (value[name] ?? undefined) : undefined;
      try {
        if (given !== undefined) taken[name] = at(name, rule, given);
        else if ('isRequired' in rule) at(name, fail, 'is required');
      } catch (error) {
        if ('isRequired' in rule || nameOf(error) !== 'ValidationError') throw error;
      }
    }
    return taken as RecordOf<F>;
  };

/**
 * The same, and whatever else there is stays as it is. What services and hosted documents say passes one of these: the
 * listed fields are those that the application reads.
 *
 * @example
 * const trade = open({ price: required(decimal), size: decimal });
 * trade({ id: 7, price: '0.5', size: {} }); // { id: 7, price: '0.5' }
 */
export const open = <F extends Fields>(fields: F): Rule<RecordOf<F>> => {
  const read = excerpt(fields);
  return (value) => {
    const listed = read(value);
    const others = Object.entries(value as object).filter(([name]) => !Object.hasOwn(fields, name));
    return { ...Object.fromEntries(others), ...listed };
  };
};

/** Adds what must hold between the parts of a value; `problem` gives the reason when it does not. */
export const where =
  <T>(rule: Rule<T>, problem: (value: T) => string | false): Rule<T> =>
  (value) => {
    const checked = rule(value);
    const reason = problem(checked);
    return reason ? fail(reason) : checked;
  };

export const list =
  <T>(rule: Rule<T>): Rule<readonly T[]> =>
  (value) =>
    Array.isArray(value)
      ? value.map((item: unknown, index) => at(index, rule, item))
      : fail('needs to be a list');

/** A list that others write: the members that keep to the rule. What is no list has none. */
export const sifted =
  <T>(rule: Rule<T>): Rule<readonly T[]> =>
  (value) =>
    Array.isArray(value) ? value.flatMap((item: unknown) => keep(rule, item)) : [];

/** The same for a record whose names are not known beforehand. */
export const siftedMap =
  <T>(rule: Rule<T>): Rule<Readonly<Record<string, T>>> =>
  (value) => {
    const entries = Object.entries(isPlainRecord(value) ? value : {});
    return Object.fromEntries(
      entries.flatMap(([name, item]) => keep(rule, item).map((kept) => [name, kept])),
    );
  };

/** What the rule makes of a value, or nothing. */
function keep<T>(rule: Rule<T>, value: unknown): readonly T[] {
  try {
    return [rule(value)];
  } catch (error) {
    if (nameOf(error) !== 'ValidationError') throw error;
    return [];
  }
}

/** A record whose names are not known beforehand. */
export const mapOf =
  <T>(names: RegExp, rule: Rule<T>): Rule<Readonly<Record<string, T>>> =>
  (value) => {
    if (!isPlainRecord(value)) fail('needs to be a record');
    const entries = Object.entries(value).map(([name, item]) => [
      name,
      at(name, names.test(name) ? rule : () => fail('is not allowed'), item),
    ]);
    return Object.fromEntries(entries);
  };

/** Takes one value, as the empty text, for an absent one. */
export const ignoring =
  <T>(ignored: unknown, rule: Rule<T>): Rule<T | undefined> =>
  (value) =>
    value === ignored ? undefined : rule(value);

export const nullable =
  <T>(rule: Rule<T>): Rule<T | null> =>
  (value) =>
    value === null ? null : rule(value);

export const anything: Rule<unknown> = (value) => value;

export const anyRecord: Rule<Readonly<PlainRecord>> = (value) =>
  isPlainRecord(value) ? value : fail('needs to be a record');

export const text: Rule<string> = (value) =>
  typeof value === 'string' && value !== '' ? value : fail('needs to be a text');

export const matching =
  (pattern: RegExp): Rule<string> =>
  (value) =>
    typeof value === 'string' && pattern.test(value) ? value : fail(`needs to be a text like ${pattern}`);

export const oneOf =
  <const T extends string>(texts: readonly T[]): Rule<T> =>
  (value) =>
    texts.includes(value as T) ? (value as T) : fail(`needs to be one of ${texts.join(', ')}`);

export const boolean: Rule<boolean> = (value) =>
  typeof value === 'boolean' ? value : fail('needs to be true or false');

export const number: Rule<number> = (value) =>
  typeof value === 'number' && Number.isFinite(value) ? value : fail('needs to be a number');

/** A whole number of at least 0, or its decimal text. */
export function count(value: unknown): number {
  const number = typeof value === 'string' && /^\d+$/.test(value) ? Number(value) : value;
  return Number.isSafeInteger(number) && (number as number) >= 0
    ? (number as number)
    : fail('needs to be a whole number of at least 0');
}

/** Runs the rule on one part of a value, and names that part when it fails. */
function at<V, T>(name: string | number, rule: (value: V) => T, value: V): T {
  try {
    return rule(value);
  } catch (error) {
    if (nameOf(error) !== 'ValidationError') throw error;
    const { reason, field } = error as ValidationError;
    throw new ValidationError(reason, field ? `${name}.${field}` : String(name));
  }
}
