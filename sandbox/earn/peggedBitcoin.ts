import { secp256k1 } from '@noble/curves/secp256k1.js';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { p2wpkh } from '@scure/btc-signer';
import { bitcoin } from '../coins/coin';
import { readAddress } from '../ethereum/request';
import type { Service } from '../http';
import { signatureKeys, signText } from '../signatures';

/** A node of the network that gives a token for Bitcoin. It names the deposit address of an Ethereum address. */
export const createPeggedBitcoin = (): Service => ({
  routes: [
    {
      method: 'GET',
      path: '/pegged-bitcoin/deposit-addresses/:owner',
      answer: ({ params }) => {
        const owner = readAddress(params.owner);
        const { address } = p2wpkh(secp256k1.getPublicKey(keccak_256(Buffer.from(owner))), bitcoin.network);
        return { body: { address, signature: signText(`${owner} ${address}`, signatureKeys().general) } };
      },
    },
  ],
});
