import { type BigNumber, isBigNumber } from './bigNumber';
import { isPlainRecord } from './equality';

/** Under these names passwords and keys travel through actions, forms and pages. */
const SECRETS = new Set([
  'password',
  'oldPassword',
  'newPassword',
  'repeatedPassword',
  'mnemonic',
  'phrase',
  'seedPhrase',
  'words',
  'wordsList',
  'privateKey',
]);

/** The state has a dozen levels. A record from outside may have thousands, and nobody could read it back. */
const DEEPEST = 100;

/**
 * A copy of a value that may be written down: to the device, into a crash report, into a message to our support. No
 * secret is in it at any depth, and nothing else that has no written form: functions, and what leads back to itself.
 * Only texts and lists of texts are secrets; a flag or a record may bear such a name.
 */
export function withoutSecrets(
  value: unknown,
  writeBigNumber: (value: BigNumber) => unknown = String,
): unknown {
  const above = new Set<object>();

  function copy(value: unknown): unknown {
    if (typeof value !== 'object' || value === null) return isWritable(value) ? value : undefined;
    if (isBigNumber(value)) return writeBigNumber(value);
    if (above.has(value) || above.size === DEEPEST) return undefined;
    above.add(value);
    const copied = Array.isArray(value) ? value.map((item) => copy(item) ?? null) : copyRecord(value);
    above.delete(value);
    return copied;
  }

  function copyRecord(record: object): object | undefined {
    if (!isPlainRecord(record)) return undefined;
    const fields: [string, unknown][] = [];
    for (const name of Object.keys(record)) {
      if (isSecret(name, record[name])) continue;
      const copied = copy(record[name]);
      if (copied !== undefined) fields.push([name, copied]);
    }
    return Object.fromEntries(fields);
  }

  return copy(value);
}

export const isSecret = (name: string, value: unknown): boolean =>
  SECRETS.has(name) &&
  (typeof value === 'string' || (Array.isArray(value) && value.every((item) => typeof item === 'string')));

const isWritable = (value: unknown): boolean =>
  value === null || ['string', 'number', 'boolean'].includes(typeof value);
