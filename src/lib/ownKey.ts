/**
 * Looks a key up in a table. Keys also arrive in remote records, so only the table's own keys count: "constructor"
 * and what else every object inherits lead to nothing.
 */
export const lookUp = <T extends object>(table: T, key: unknown): T[keyof T] | undefined =>
  isKeyOf(table, key) ? table[key] : undefined;

/** Tells whether a text from outside is one of a table's keys. */
export const isKeyOf = <T extends object>(table: T, key: unknown): key is keyof T =>
  typeof key === 'string' && Object.hasOwn(table, key);
