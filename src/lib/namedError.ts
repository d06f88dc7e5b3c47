/**
 * A kind of error that callers recognise by its `name`. The name is a text of its own, which minification leaves
 * alone.
 *
 * @example
 * export const InvalidPasswordError = namedError('InvalidPasswordError');
 * throw new InvalidPasswordError('No Password');
 */
export const namedError = <Name extends string>(name: Name) =>
  class extends Error {
    override readonly name: Name = name;
  };

/** The name of whatever was thrown, which may be anything or nothing. */
export const nameOf = (error: unknown): string | undefined =>
  (error as { name?: string } | null | undefined)?.name;

/** Its message, likewise. */
export const messageOf = (error: unknown): string | undefined =>
  (error as { message?: string } | null | undefined)?.message;
