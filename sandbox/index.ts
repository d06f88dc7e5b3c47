import { createAnalytics } from './analytics';
import { createCard } from './card';
import { createCoin } from './coins';
import { bitcoin, litecoin } from './coins/coin';
import { createControl } from './control';
import { createEarn } from './earn';
import { startEthereum } from './ethereum';
import { createExchange } from './exchange';
import { createExplorers } from './explorers';
import { createFaults } from './faults';
import { createHosted } from './hosted';
import { type Service, serve } from './http';
import { createIdentity } from './identity';
import { createLending } from './lending';
import { createNotifications } from './notifications';
import { createPages } from './pages';
import { createPrices } from './prices';
import { createPurchases } from './purchases';
import { createPush } from './push';
import { defineReferrals } from './referrals';
import { createReports } from './reports';
import { createSettings } from './settings';

export type SandboxOptions = {
  /** The ports that follow it are the gateways (1, 2), the services (3), an outside site (4) and the node (5). */
  readonly basePort: number;
  /**
   * For who looks at the application: blocks come by themselves, new wallets receive test coins, those of an earlier start
   * go on paying, and the traps are left out.
   */
  readonly lively: boolean;
};

export type Sandbox = { close(): Promise<void> };

/** Starts all services that the wallet talks to, on this machine. */
export async function startSandbox({ basePort, lively }: SandboxOptions): Promise<Sandbox> {
  const faults = createFaults();
  const ethereum = await startEthereum(basePort + 5, lively);
  const chains = { ethereum, bitcoin: createCoin(bitcoin, lively), litecoin: createCoin(litecoin, lively) };
  const hosted = createHosted(lively);
  defineReferrals(hosted);
  const pages = createPages(hosted);
  const address = `http://127.0.0.1:${basePort + 3}`;
  const services: Service[] = [
    createControl(chains, lively),
    ...Object.values(chains),
    createExplorers(chains),
    faults,
    createPrices(),
    createLending(ethereum),
    ...(await createEarn(ethereum, hosted)),
    await createCard(ethereum),
    await createExchange(ethereum, hosted, lively),
    createPurchases(hosted, chains),
    hosted,
    createSettings(hosted, address),
    createPush(),
    createNotifications(),
    createIdentity(address),
    createReports(),
    createAnalytics(),
    pages,
  ];
  const routes = services.flatMap((service) => service.routes);
  const servers = await Promise.all(
    [routes, routes, routes, pages.routes].map((offered, door) =>
      serve(basePort + 1 + door, offered, (path) => faults.take(door, path)),
    ),
  );
  return {
    async close() {
      for (const server of servers) {
        server.close();
        server.closeAllConnections();
      }
      await Promise.all(services.map((service) => service.close?.()));
    },
  };
}
