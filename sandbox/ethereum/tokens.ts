import { join } from 'node:path';
import { type Address, getContractAddress } from 'viem';
import { compileContracts } from './contracts';
import type { Node } from './node';

type Plan = {
  /** A token without a name and a symbol does not even have the functions that tell them. */
  readonly name?: string;
  readonly symbol?: string;
  readonly decimals: number;
  /** Its allowances change only from or to 0. */
  readonly strict?: boolean;
  /** How many whole ones a wallet receives that has just been found. */
  readonly gift?: string;
  /** What the backend knows of the tokens that it vouches for. */
  readonly listing?: { readonly img: string; readonly cryptoCompareSymbol?: string };
};

export type Token = Plan & { readonly address: Address };

const SUPPLY = 1_000_000_000n;

const picture = (letter: string, colour: string): string =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 32 32'><circle cx='16' cy='16' r='16' fill='${colour}'/>` +
      `<text x='16' y='22' font-family='sans-serif' font-size='17' fill='#FFF' text-anchor='middle'>${letter}</text></svg>`,
  )}`;

/** In the order of their deployment, which decides their addresses: a new one goes to the end. */
const PLANS: readonly Plan[] = [
  {
    name: 'Zorva Token',
    symbol: 'QIR',
    decimals: 18,
    gift: '5000',
    listing: { img: picture('Q', '#1D5DE6'), cryptoCompareSymbol: 'QIR' },
  },
  {
    name: 'Dai Stablecoin',
    symbol: 'DAI',
    decimals: 18,
    gift: '250',
    listing: { img: picture('D', '#D99A1E'), cryptoCompareSymbol: 'DAI' },
  },
  {
    name: 'USD Coin',
    symbol: 'USDC',
    decimals: 6,
    gift: '100',
    listing: { img: picture('$', '#2775CA'), cryptoCompareSymbol: 'USDC' },
  },
  {
    name: 'Festival Ticket',
    symbol: 'TICKET',
    decimals: 0,
    gift: '3',
    listing: { img: picture('T', '#B23A5E') },
  },
  { decimals: 18, gift: '7' },
  // Who holds one of these has lent Dai.
  {
    name: 'Compound Dai',
    symbol: 'cDAI',
    decimals: 8,
    gift: '5000',
    listing: { img: picture('c', '#12A67C') },
  },
  { name: 'Fulcrum Dai', symbol: 'iDAI', decimals: 18, listing: { img: picture('i', '#3A62D9') } },
  { name: 'Chai', symbol: 'CHAI', decimals: 18, listing: { img: picture('C', '#8C5A2B') } },
  {
    name: 'Alpine Solar',
    symbol: 'SUN',
    decimals: 6,
    strict: true,
    listing: { img: picture('S', '#E0592A'), cryptoCompareSymbol: 'SUN' },
  },
  { name: 'Gold Bar', symbol: 'GOLD', decimals: 8, listing: { img: picture('G', '#A8841A') } },
  { name: 'Stardust', symbol: 'DUST', decimals: 18, listing: { img: picture('D', '#6A5A8C') } },
];

/** Deploys the test tokens from an account that has sent nothing yet. */
export async function deployTokens(node: Node, account: Address): Promise<readonly Token[]> {
  const contracts = compileContracts(join(import.meta.dirname, 'contracts'));
  for (const { name, symbol, decimals, strict } of PLANS) {
    const contract = contracts.get(strict ? 'StrictToken' : name ? 'Token' : 'NamelessToken')!;
    const args = name ? [name, symbol, decimals, SUPPLY] : [decimals, SUPPLY];
    await node.deployContract({ ...contract, args, account, chain: null });
  }
  await node.mine({ blocks: 1 });
  return PLANS.map((plan, nonce) => ({
    ...plan,
    address: getContractAddress({ from: account, nonce: BigInt(nonce) }).toLowerCase() as Address,
  }));
}
