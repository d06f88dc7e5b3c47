import { join } from 'node:path';
import { type Address, getContractAddress, parseEther, zeroAddress } from 'viem';
import type { Ethereum } from '../ethereum';
import { compileContracts } from '../ethereum/contracts';
import { MARKETS } from '../lending';
import { DOLLARS } from '../prices';

export type EarnContracts = Readonly<Record<'quickSwap' | 'quotedSwap' | 'staking' | 'sale', Address>> & {
  /** Who has deployed them, and signs for the sale. */
  readonly owner: Address;
  /** What can be swapped at a quoted rate, by address. */
  readonly quoted: ReadonlyMap<string, { readonly symbol: string; readonly decimals: number }>;
};

/** The name of Ether in quoted swaps. */
export const ETHER = '0xEeeeeEeeeEeEeeEeEeEeeEEEeeeeEeeeeeeeEEeE';

const QUOTED = [
  { symbol: 'ETH', decimals: 18 },
  { symbol: 'SUN', decimals: 6 },
  { symbol: 'DAI', decimals: 18 },
  { symbol: 'cDAI', decimals: 8 },
  { symbol: 'iDAI', decimals: 18 },
  { symbol: 'CHAI', decimals: 18 },
];
/** What the contracts hold to give out. */
const STOCK = '1000000';
/** How many blocks a month of staking has. */
const MONTH = 10n;

const dollarsOf = (symbol: string): number =>
  DOLLARS[symbol] ?? Object.values(MARKETS).find(({ token }) => token === symbol)!.worth;

/** Deploys the contracts of swaps, staking and a token sale, from an account that has sent nothing yet. */
export async function deployContracts({ node, fund, mine, holding }: Ethereum): Promise<EarnContracts> {
  const owner = (await node.getAddresses())[2]!;
  const tokenOf = async (symbol: string) =>
    symbol === 'ETH' ? ETHER : (await holding(owner, symbol)).address;
  const [qir, sun] = [await tokenOf('QIR'), await tokenOf('SUN')];
  const quoted = await Promise.all(QUOTED.map(({ symbol }) => tokenOf(symbol)));
  // 10^18 base units in billionths of a dollar.
  const prices = QUOTED.map(
    ({ symbol, decimals }) => BigInt(Math.round(dollarsOf(symbol) * 1e9)) * 10n ** BigInt(18 - decimals),
  );
  const supply = parseEther('100000');

  /** In the order of their deployment, which decides their addresses: a new one goes to the end. */
  const plans = [
    // 1 QIR gives 0.00008 Ether, 1 Ether gives 12000 QIR.
    { name: 'QuickSwap', args: [qir, zeroAddress, 12_000n, 0n, 8n, 5n], value: supply, stock: ['QIR'] },
    {
      name: 'QuotedSwap',
      args: [quoted, prices],
      value: supply,
      stock: QUOTED.map(({ symbol }) => symbol).filter((symbol) => symbol !== 'ETH'),
    },
    { name: 'Staking', args: [qir, MONTH, 2n, parseEther('500000')], stock: ['QIR'] },
    // A whole token costs 0.001 Ether.
    { name: 'Sale', args: [sun, 10n ** 9n], stock: ['SUN'] },
  ];
  const contracts = compileContracts(join(import.meta.dirname, 'contracts'));
  const addresses: Address[] = [];
  for (const [nonce, { name, args, value, stock }] of plans.entries()) {
    const address = getContractAddress({ from: owner, nonce: BigInt(nonce) }).toLowerCase() as Address;
    await node.deployContract({ ...contracts.get(name)!, args, value, account: owner, chain: null });
    for (const symbol of stock) await fund(address, STOCK, symbol);
    addresses.push(address);
  }
  await mine(1);
  const [quickSwap, quotedSwap, staking, sale] = addresses as [Address, Address, Address, Address];
  return {
    owner,
    quickSwap,
    quotedSwap,
    staking,
    sale,
    quoted: new Map(QUOTED.map((asset, place) => [quoted[place]!.toLowerCase(), asset])),
  };
}
