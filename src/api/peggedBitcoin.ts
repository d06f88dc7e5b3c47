import { Address, NETWORK, TEST_NETWORK } from '@scure/btc-signer';
import { environment } from '~/environment';
import { verifySignedMessage } from '~/lib/signature';
import { path } from '~/lib/url';
import { http } from './http';

const NETWORKS = { mainnet: NETWORK, testnet: TEST_NETWORK };

type Answer = { readonly address: string; readonly signature: string };

/**
 * The Bitcoin address whose deposits arrive as a token at an Ethereum address. Whoever could name another one would
 * receive the Bitcoin, so the network signs which address belongs to whom.
 */
export async function getDepositAddress(ethereumAddress: string): Promise<string> {
  const owner = ethereumAddress.toLowerCase();
  const { address, signature } = await askNodes<Answer>(path`/deposit-addresses/${owner}`);
  // Fails for an address of another network than the wallet's own.
  Address(NETWORKS[environment.bitcoinNetwork]).decode(address);
  if (!verifySignedMessage(`${owner} ${address}`, signature, environment.peggedBitcoin.publicKey))
    throw new Error(`The deposit address ${address} is not signed for ${owner}.`);
  return address;
}

/** The answer of the first node that gives one. */
async function askNodes<Body>(question: string): Promise<Body> {
  for (const node of environment.peggedBitcoin.nodes) {
    try {
      return await http.get<Body>(node + question);
    } catch {
      // The next one may know.
    }
  }
  throw new Error('No node of the pegged-token network answers.');
}
