/**
 * Lets a function keep the latest thing that it made of each object, and give it again as long as its other arguments
 * stay the same. A list of thousands is then rebuilt for the price of its new rows, and all others stay the same objects.
 *
 * @example
 * const toRow = keepLatest((transaction: Transaction, contactName: string) => ({ ...transaction, contactName }));
 */
export function keepLatest<Source extends object, Others extends readonly unknown[], Made>(
  make: (source: Source, ...others: Others) => Made,
): (source: Source, ...others: Others) => Made {
  const latest = new WeakMap<Source, { readonly others: Others; readonly made: Made }>();
  return (source, ...others) => {
    const kept = latest.get(source);
    if (kept && others.every((value, index) => value === kept.others[index])) return kept.made;
    const made = make(source, ...others);
    latest.set(source, { others, made });
    return made;
  };
}
