/*
 * Turns two on-chain balances into a card level and into ready-made transactions for the levels
 * above it. The set-up runs once and in order: find the token, deploy the contract, mine, then
 * work out its address, which the routes share from then on. Nothing is cached, so each request
 * reads the chain again and sees a stake or burn as soon as it is mined.
 */
import { join } from 'node:path';
import { encodeFunctionData, formatEther, getContractAddress, parseAbi, parseEther } from 'viem';
import type { Ethereum } from '../ethereum';
import { compileContracts } from '../ethereum/contracts';
import { readAddress, readHex } from '../ethereum/request';
import type { Service } from '../http';

/** What each level takes in whole QIR, from the lowest to the highest. */
const LEVELS = [
  { level: 'basic', stake: 1000, burn: 0 },
  { level: 'vip', stake: 0, burn: 250 },
  { level: 'black', stake: 0, burn: 1000 },
] as const;

const ABI = parseAbi([
  'function staked(address) view returns (uint256)',
  'function burned(address) view returns (uint256)',
  'function stake(uint256)',
  'function burn(uint256)',
]);
/**
 * In seconds, 15,724,800. It is added to the present time, so `stakingDuration` in the answer is a
 * moment in Unix seconds and not a length.
 */
const HALF_A_YEAR = 182 * 24 * 3600;

/**
 * The card service, which reads from a contract of its own who has staked and burnt how much, and the service that looks
 * transactions up.
 */
export async function createCard({ node, mine, holding }: Ethereum): Promise<Service> {
  const owner = (await node.getAddresses())[5]!;
  const contract = compileContracts(join(import.meta.dirname, 'contracts')).get('CardLevels')!;
  const { address: qir } = await holding(owner, 'QIR');
  await node.deployContract({ ...contract, args: [qir], account: owner, chain: null });
  await mine(1);
  // Follows from the sender and its nonce alone, so the deployment must be the first transaction
  // that this account sends. One sent earlier would move the contract elsewhere.
  const address = getContractAddress({ from: owner, nonce: 0n });

  async function amountOf(functionName: 'staked' | 'burned', user: string): Promise<number> {
    const amount = await node.readContract({ address, abi: ABI, functionName, args: [readAddress(user)] });
    return Number(formatEther(amount));
  }

  return {
    routes: [
      {
        method: 'GET',
        path: '/cards/api/v1/pre-order/:address',
        async answer({ params }) {
          const staked = await amountOf('staked', params.address!);
          const burned = await amountOf('burned', params.address!);
          // The highest level whose two conditions both hold: 1000 staked and 300 burnt give index
          // 1, "vip". With no match it is -1, which reads as "none" and makes `slice(0)` offer all
          // levels.
          const reached = LEVELS.findLastIndex(({ stake, burn }) => staked >= stake && burned >= burn);
          return {
            body: {
              currentLevel: LEVELS[reached]?.level ?? 'none',
              currentStakedAmount: staked,
              currentBurnedAmount: burned,
              upgradeOptions: LEVELS.slice(reached + 1).map(({ level, stake, burn }) => {
                // With 400 staked and nothing burnt, "basic" asks for a stake of 600 and "vip" for
                // a burn of 250.
                const [functionName, missing] =
                  burn > burned ? (['burn', burn - burned] as const) : (['stake', stake - staked] as const);
                const args = [parseEther(String(missing))] as const;
                return {
                  nextLevel: level,
                  requiredStakeAmount: String(stake),
                  requiredBurnAmount: String(burn),
                  stakingDuration: Math.floor(Date.now() / 1000) + HALF_A_YEAR,
                  tx: { to: address, data: encodeFunctionData({ abi: ABI, functionName, args }) },
                };
              }),
            },
          };
        },
      },
      {
        method: 'GET',
        path: '/transactions/info',
        async answer({ query }) {
          const hash = readHex(query.get('hash'));
          // Null for a transaction that is unknown or still pending, and passed on as such.
          const result = await node.request({ method: 'eth_getTransactionReceipt', params: [hash] });
          return { body: { receipt: { jsonrpc: '2.0', id: 1, result } } };
        },
      },
    ],
  };
}
