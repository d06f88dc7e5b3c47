/** Lets a function take its arguments over several calls, in any grouping; the last one evaluates it. */
export function curry(length: number, operation: (...values: unknown[]) => unknown) {
  const waiting =
    (held: readonly unknown[]) =>
    (...more: unknown[]): unknown => {
      const values = [...held, ...more];
      return values.length < length ? waiting(values) : operation(...values);
    };
  return waiting([]);
}
