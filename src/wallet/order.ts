import { bytesToHex } from '@noble/hashes/utils.js';
import type { Hex } from 'viem';
import { encodePacked, hexToBytes, padHex, sliceHex, stringToHex } from 'viem/utils';
import { generate256bitSalt } from '~/lib/bigNumber';
import { add0x, packHex } from '~/lib/hex';
import { type EthereumSignature, keccak256 } from '~/lib/signature';

// Orders and cancellations are signed on the device. The exchange's contract packs them in the same way and recovers the
// signer, so that the order of the fields and their sizes are part of the agreement.

type OrderTerms = {
  /** The contract that trades. */
  readonly exchangeAddress: string;
  readonly personalWalletAddress: string;
  /** The zero address stands for Ether. */
  readonly offerAddress: string;
  /** In base units, as the other amount. */
  readonly offerValue: string;
  readonly wantAddress: string;
  readonly wantValue: string;
};

export type Order = ReturnType<typeof createOrder>;

export const createOrder = ({
  exchangeAddress,
  personalWalletAddress,
  offerAddress,
  offerValue,
  wantAddress,
  wantValue,
}: OrderTerms) => ({
  exchangeAddress: add0x(exchangeAddress) as string,
  maker: personalWalletAddress,
  offerTokenAddress: offerAddress,
  offerTokenAmount: offerValue,
  wantTokenAddress: wantAddress,
  wantTokenAmount: wantValue,
  /** No block so far away will ever come. */
  expirationBlock: '1000000000',
  /** Two orders of the same terms are two. */
  salt: generate256bitSalt(),
});

export const hashOrder = (order: Order): Uint8Array =>
  hashPacked(
    ['address', 'address', 'address', 'uint256', 'address', 'uint256', 'uint256', 'uint256'],
    [
      toAddress(order.exchangeAddress),
      toAddress(order.maker),
      toAddress(order.offerTokenAddress),
      BigInt(order.offerTokenAmount),
      toAddress(order.wantTokenAddress),
      BigInt(order.wantTokenAmount),
      BigInt(order.expirationBlock),
      BigInt(order.salt),
    ],
  );

export const CANCEL_REQUEST = 'cancel_request';

/** Only the first 32 bytes of an order's id are signed. */
export function hashCancellation(id: string): Uint8Array {
  const bytes = id.startsWith('0x') ? (id as Hex) : stringToHex(id);
  const word = padHex(bytes.length > 66 ? sliceHex(bytes, 0, 32) : bytes, { dir: 'right', size: 32 });
  return hashPacked(['bytes32', 'string'], [word, CANCEL_REQUEST]);
}

/** As the exchange reads it. */
export const toEcSignature = ({ r, s, v }: EthereumSignature) => ({ r: toWord(r), s: toWord(s), v });

const hashPacked = (types: readonly string[], values: readonly unknown[]): Uint8Array =>
  keccak256(hexToBytes(encodePacked(types, values as never)));

/** The encoder refuses addresses in capitals. */
const toAddress = (address: string): Hex => address.toLowerCase() as Hex;

const toWord = (bytes: Uint8Array): string => `0x${packHex(bytesToHex(bytes), 256)}`;
