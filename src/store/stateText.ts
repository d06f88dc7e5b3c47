import { isPlainRecord } from '~/lib/equality';
import { isSecret } from '~/lib/withoutSecrets';
import { inSteps } from '~/native/clock';
import { serializeTransform } from './transforms';

/** Levels of records that are put together from texts: the state, its slices, and their tables. */
const LEVELS = 3;

type Steps = Generator<void, string | undefined>;

/**
 * Writes states as JSON text, as `serializeTransform` has them. Each payment, asset or contact keeps its text for as
 * long as it stays the same object: a change costs what has changed, not what the wallet has ever seen. The first
 * writing makes them all, and lets the page draw in between.
 */
export function createStateWriter(): (state: object) => Promise<string> {
  const texts = new WeakMap<object, string>();

  function* write(value: unknown, levels: number): Steps {
    if (typeof value !== 'object' || value === null) return JSON.stringify(serializeTransform(value));
    const known = texts.get(value);
    if (known) return known;
    yield;
    const text =
      levels > 0 && isPlainRecord(value)
        ? yield* writeMembers(value, levels - 1)
        : JSON.stringify(serializeTransform(value));
    if (text) texts.set(value, text);
    return text;
  }

  function* writeMembers(record: object, levels: number): Steps {
    let members = '';
    for (const [name, member] of Object.entries(record)) {
      const text = isSecret(name, member) ? undefined : yield* write(member, levels);
      if (text) members += `${members && ','}${JSON.stringify(name)}:${text}`;
    }
    return `{${members}}`;
  }

  return async (state) => (await inSteps(write(state, LEVELS)))!;
}
