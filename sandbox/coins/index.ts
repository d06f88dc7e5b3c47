import { parseUnits } from 'viem';
import type { Chain } from '../control';
import type { Service } from '../http';
import type { Coin } from './coin';
import { explorerRoutes, toTransaction } from './explorer';
import { createLedgerWithFaucet } from './faucet';

const MINUTE = 60_000;
const SECOND = 1_000;

/** A small network of one coin, behind its explorer. */
export function createCoin(coin: Coin, lively: boolean): Service & Chain {
  const { ledger, pay } = createLedgerWithFaucet(coin);
  const known = new Set<string>();
  let quietUntil = 0;

  /**
   * The first address of a new wallet gets a present. A wallet that finds coins goes on and looks at more addresses:
   * those must stay empty, or its search would never end.
   */
  function meet(addresses: readonly string[]): void {
    const [first] = addresses;
    const isNew = first !== undefined && !known.has(first);
    for (const address of addresses) known.add(address);
    const now = Date.now();
    if (lively && isNew && now > quietUntil) {
      quietUntil = now + MINUTE;
      pay(first, parseUnits(coin.gift, 8));
      ledger.mine();
    } else quietUntil = Math.max(quietUntil, now + SECOND);
  }

  return {
    routes: explorerRoutes({ coin, ledger, meet }),
    async mine(blocks) {
      for (let made = 0; made < blocks; made += 1) ledger.mine();
    },
    takeBack: async (blocks) => ledger.takeBack(blocks),
    drop: async (id) => ledger.drop(id),
    fund: async (address, amount) => pay(address, parseUnits(amount, 8)),
    state: async () => ({ block: ledger.lastBlock().height, pending: ledger.countPending() }),
    async lookUp(kind, id) {
      const entry = kind === 'tx' && ledger.find(id);
      if (entry) return toTransaction(entry);
      return kind === 'address' ? ledger.entriesOf([id]).map(toTransaction) : undefined;
    },
  };
}
