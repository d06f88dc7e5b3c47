import BigNumber from 'bignumber.js';
import { type Address, getAddress, type Hex, numberToHex } from 'viem';
import { Refusal } from '../http';

/** A transaction that is not sent, only tried out. */
export type Call = {
  readonly from: Address;
  readonly to?: Address;
  readonly value?: Hex;
  readonly gas?: Hex;
  readonly gasPrice?: Hex;
  readonly data?: Hex;
  readonly nonce?: Hex;
};

const CALL_FIELDS: { readonly [Name in keyof Call]-?: (value: unknown) => Hex | undefined } = {
  from: readAddress,
  to: readAddress,
  value: readQuantity,
  gas: readQuantity,
  gasPrice: readQuantity,
  data: readHex,
  nonce: readQuantity,
};

/** Reads `transactionObject`, which may hold nothing but the fields of a call. */
export function readCall(body: unknown): Call {
  const { transactionObject } = (body ?? {}) as { transactionObject?: Record<string, unknown> };
  const call = Object.entries(transactionObject ?? {}).map(([name, value]) => {
    if (!Object.hasOwn(CALL_FIELDS, name)) throw refuse(`"${name}" is not allowed`);
    return [name, CALL_FIELDS[name as keyof Call](value)];
  });
  const { from, ...rest } = Object.fromEntries(call) as Partial<Call>;
  if (!from) throw refuse('"from" is required');
  return { from, ...rest };
}

/** An address in lower case. One of mixed case must match its checksum. */
export function readAddress(value: unknown): Address {
  const isAddress =
    typeof value === 'string' &&
    /^0x[0-9a-fA-F]{40}$/.test(value) &&
    (/^0x([^a-f]*|[^A-F]*)$/.test(value) || getAddress(value.toLowerCase()) === value);
  if (!isAddress) throw refuse('needs to be an ethereum address');
  return value.toLowerCase() as Address;
}

export function readHex(value: unknown): Hex {
  if (typeof value !== 'string' || !/^0x[0-9a-fA-F]*$/.test(value)) throw refuse('needs to be an hex string');
  return value as Hex;
}

export function readNumber(value: unknown): number {
  const number = Number(value);
  if (!Number.isSafeInteger(number) || number < 0) throw refuse('needs to be a whole number');
  return number;
}

/** Large quantities arrive as the text of a big number, "1e+21" too. */
function readQuantity(value: unknown): Hex | undefined {
  if (value === null || value === '') return undefined;
  const quantity = new BigNumber(value as string);
  if (!quantity.isInteger() || quantity.isNegative()) throw refuse('needs to be an integer');
  return numberToHex(BigInt(quantity.toFixed()));
}

const refuse = (message: string): Refusal => new Refusal(400, { message });
