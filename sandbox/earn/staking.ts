/*
 * Answers one GET route with the staking account of an address. Five contract reads run side by
 * side; their results are turned from 18-decimal base units into the numbers and texts of the
 * reply. `readActivity` then adds the history, taken from the contract's Withdraw events, and the
 * amount still open. The dates are counted from the moment the service was created, not read from
 * the chain.
 */
import { type Address, formatEther, parseAbi } from 'viem';
import type { Ethereum } from '../ethereum';
import { readAddress } from '../ethereum/request';
import type { Service } from '../http';
import type { EarnContracts } from './contracts';

const ABI = parseAbi([
  'function lockedAmount(address) view returns (uint256)',
  'function getAccruedInterestNow(address) view returns (uint256)',
  'function alreadyWithdrawn(address) view returns (uint256)',
  'function getAvailableStaking() view returns (uint256)',
  'function interestRate() view returns (uint256)',
  'event Withdraw(address investor, uint256 amount)',
]);
const DAY = 86_400;

/** Tells what somebody has staked and earned. All of it follows from the contract, but for the dates. */
export function createStaking({ node }: Ethereum, { staking: address }: EarnContracts): Service {
  const contract = { address, abi: ABI } as const;
  // Fixed once, so the dates stay the same between requests. Collection began 30 days before it
  // and ends 60 days after; staking follows from day 60 to day 425, which is 365 days.
  const opened = Math.floor(Date.now() / 1000);

  /** What was withdrawn, and then what can be. */
  async function readActivity(user: Address, available: bigint) {
    // The investor is not an indexed parameter in the ABI, so the node cannot filter by it: all
    // withdrawals since block 0 are fetched and sorted out here.
    const events = await node.getContractEvents({ ...contract, eventName: 'Withdraw', fromBlock: 0n });
    // Only the event's side is lowercased, so `user` must already be in lower case or nothing
    // matches.
    const own = events.filter(({ args }) => args.investor?.toLowerCase() === user);
    const withdrawals = own.map(async ({ args, blockNumber }) => ({
      accruedInterest: Number(formatEther(args.amount!)),
      timestamp: Number((await node.getBlock({ blockNumber })).timestamp),
      withdrawn: true,
      withdrawable: true,
    }));
    // Stamped with the present time, as this amount has no block yet.
    const open = {
      accruedInterest: Number(formatEther(available)),
      timestamp: Math.floor(Date.now() / 1000),
      withdrawn: false,
      withdrawable: true,
    };
    // `Promise.all` keeps the order of the events whichever block arrives first. The open entry
    // comes last, and is left out when nothing is available.
    return [...(await Promise.all(withdrawals)), ...(available > 0n ? [open] : [])];
  }

  return {
    routes: [
      {
        method: 'GET',
        path: '/staking/api/v1/accounts/:address',
        async answer({ params }) {
          const user = readAddress(params.address);
          const [staked, earned, withdrawn, left, interest] = await Promise.all([
            node.readContract({ ...contract, functionName: 'lockedAmount', args: [user] }),
            node.readContract({ ...contract, functionName: 'getAccruedInterestNow', args: [user] }),
            node.readContract({ ...contract, functionName: 'alreadyWithdrawn', args: [user] }),
            node.readContract({ ...contract, functionName: 'getAvailableStaking' }),
            node.readContract({ ...contract, functionName: 'interestRate' }),
          ]);
          // Sums are done on bigints and formatted afterwards, so `earned - withdrawn` loses no
          // digits. `nextRedeem` is one month's interest: 500 staked at a rate of 2 give 500 * 2 /
          // 100 = 10. With nothing staked the spread adds no field, so `nextRedeem` is absent
          // rather than zero.
          const data = {
            collectionStartDate: opened - 30 * DAY,
            collectionEndDate: opened + 60 * DAY,
            collectionOpen: true,
            stakingStartDate: opened + 60 * DAY,
            stakingEndDate: opened + 425 * DAY,
            stakingMonthDuration: 12,
            monthlyInterest: Number(interest),
            tokensLeft: formatEther(left),
            stakedAmount: Number(formatEther(staked)).toFixed(2),
            availableToWithdraw: formatEther(earned - withdrawn),
            activity: await readActivity(user, earned - withdrawn),
            ...(staked > 0n && {
              nextRedeem: {
                amount: formatEther((staked * interest) / 100n),
                startDate: opened - 10 * DAY,
                redeemDate: opened + 20 * DAY,
              },
            }),
          };
          return { body: { data } };
        },
      },
    ],
  };
}
