/**
 * Orders dotted versions part by part, each part as a number: below zero when the first one is the older.
 *
 * @example
 * compareVersions('0.5.9', '0.5.18') < 0;
 */
export function compareVersions(first: string, second: string): number {
  const [left, right] = [partsOf(first), partsOf(second)];
  const length = Math.max(left.length, right.length);
  for (let place = 0; place < length; place += 1) {
    const difference = (left[place] ?? 0) - (right[place] ?? 0);
    if (difference !== 0) return difference;
  }
  return 0;
}

const partsOf = (version: string): number[] => version.split('.').map(Number);
