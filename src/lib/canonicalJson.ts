import { isPlainRecord } from './equality';

/**
 * The one text of a JSON value that a signature can cover: no white space, and the keys of every record in the order of
 * their code units. `JSON.stringify` alone would put keys such as "10" first, in the order of their numbers.
 */
export const canonicalJson = (value: unknown): string => {
  if (Array.isArray(value)) return `[${value.map(canonicalJson).join(',')}]`;
  if (!isPlainRecord(value)) return JSON.stringify(value);
  const members = Object.keys(value)
    .sort()
    .map((key) => `${JSON.stringify(key)}:${canonicalJson(value[key])}`);
  return `{${members.join(',')}}`;
};
