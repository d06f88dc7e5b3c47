import { type Amount, createAmount } from '~/lib/amount';
import { type Asset, createAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { isPlainRecord, type PlainRecord } from '~/lib/equality';
import { lookUp } from '~/lib/ownKey';
import { get } from '~/lib/path';
import { withoutSecrets } from '~/lib/withoutSecrets';
import { createTransaction, type Transaction } from '~/wallet/transaction';

const TYPE = '@@type@@';
const BIG_NUMBER = 'BigNumber';

/** The state as it is written to the device: plain records, big numbers marked as such, no secrets. */
export const serializeTransform = <State>(state: State): State =>
  withoutSecrets(state, (value) => ({ [TYPE]: BIG_NUMBER, value: value.toString() })) as State;

/** Turns what was written back into state, with its big numbers and its records of money. */
export function deserializeTransform(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(deserializeTransform);
  if (!isPlainRecord(value)) return value;
  return (
    rebuild(value) ??
    Object.fromEntries(Object.entries(value).map(([key, member]) => [key, deserializeTransform(member)]))
  );
}

function rebuild(stored: PlainRecord): object | undefined {
  const type = stored[TYPE] ?? stored.__TYPE__;
  if (!type) return undefined;
  try {
    const create = lookUp(FACTORIES, type);
    if (!create) throw new Error(`Nothing builds records of the type "${type}"`);
    return create(stored);
  } catch (error) {
    console.error('A stored record stays as it was written', stored, error);
    return undefined;
  }
}

/** Only big numbers and transactions are tagged today; assets and amounts were by earlier versions. */
const FACTORIES: Readonly<Record<string, (stored: PlainRecord) => object>> = {
  [BIG_NUMBER]: readBigNumber,
  asset: createAsset,
  amount: (stored) => {
    const asset = stored.asset as PlainRecord;
    const totalSupply = asset.totalSupply ? readBigNumber(asset.totalSupply) : new BigNumber(0);
    return rebuildAmount({ ...stored, asset: { ...asset, totalSupply } });
  },
  transaction: (stored) =>
    createTransaction({
      ...(stored as Transaction),
      amount: rebuildAmount(stored.amount),
      fee: rebuildAmount(stored.fee),
    }),
};

const rebuildAmount = (stored: unknown): Amount => {
  const { asset, value } = stored as { readonly asset: Asset; readonly value: unknown };
  return createAmount({ asset, value: readBigNumber(value) });
};

function readBigNumber(stored: unknown): BigNumber {
  const text = get(stored, 'value');
  if (typeof text !== 'string') throw new Error('A stored big number has no value');
  return new BigNumber(text);
}
