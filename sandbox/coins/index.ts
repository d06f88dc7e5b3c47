import { parseUnits } from 'viem';
import type { Chain } from '../control';
import type { Service } from '../http';
import type { Coin } from './coin';
import { explorerRoutes, toTransaction } from './explorer';
import { createLedgerWithFaucet } from './faucet';

/** So many addresses a wallet looks at that knows nothing of itself yet. Later on it asks for a few more at a time. */
const FIRST_LOOK = 40;

/** A small network of one coin, behind its explorer. */
export function createCoin(coin: Coin, lively: boolean): Service & Chain {
  const { ledger, pay } = createLedgerWithFaucet(coin);
  const known = new Set<string>();

  /** A new wallet gets a present, at its first address. The others stay empty, or its search would never end. */
  function meet(addresses: readonly string[]): void {
    const unknown = addresses.filter((address) => !known.has(address));
    for (const address of unknown) known.add(address);
    if (!lively || unknown.length < FIRST_LOOK) return;
    pay(unknown[0]!, parseUnits(coin.gift, 8));
    ledger.mine();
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
