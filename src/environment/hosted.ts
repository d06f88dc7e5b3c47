/*
 * Builds the settings of the hosted environments from a host name and a set of chain values.
 * `choose` calls one of the exported functions, and its result is spread over `shared`, so a key
 * set here wins. That spread is shallow, which is why `fiatPurchase` copies the shared fields
 * itself before it sets `baseUrl`.
 */
import type { EnvironmentSettings } from './shape';
import { shared } from './shared';

/** The environments on the maker's own servers differ by their host and by the networks behind it. */
function hosted(
  host: string,
  chains: Pick<
    EnvironmentSettings,
    | 'bitcoinNetwork'
    | 'litecoinNetwork'
    | 'addressValidationNetwork'
    | 'qirTokenAddress'
    | 'walletConnectorAddress'
  >,
): EnvironmentSettings {
  // The name becomes a subdomain of the host, without a closing slash; settings that need one,
  // such as `tokvaneKycUrl`, add it themselves.
  const service = (name: string) => `https://${name}.${host}`;
  return {
    apiGateway: [service('gateway-1'), service('gateway-2')],
    hostedBackendUrl: service('backend'),
    notificationsApiUrl: service('notifications'),
    loansApiUrl: service('loans'),
    cardsApiUrl: service('cards'),
    transactionInfoApiUrl: `${service('transactions')}/info?source=wallet`,
    tokenSwapApiUrl: service('swaps'),
    tokvaneKycUrl: `${service('identity')}/`,
    zorvaCrowd: { host: service('crowd'), path: '/sales' },
    statsPageUrl: `${service('stats')}/`,
    fiatPurchase: { ...shared.fiatPurchase, baseUrl: service('functions') },
    ...chains,
  };
}

/**
 * Both dev environments use these. `qirTokenAddress` must stay in lower case, or the check in
 * `index.ts` throws at start.
 */
const TEST_CHAINS = {
  bitcoinNetwork: 'testnet',
  litecoinNetwork: 'testnet',
  addressValidationNetwork: 'testnet',
  qirTokenAddress: '0x4a1e0b0d1f6b6b2cfa4e0b1d2c3f4a5b6c7d8e9f',
  walletConnectorAddress: '0x5b2f1c1e2a7c7c3d0b5f1c2e3d4a5b6c7d8e9f0a',
} as const;

export const dev = () => hosted('dev.zorva.example', TEST_CHAINS);
export const devShared = () => hosted('dev-shared.zorva.example', TEST_CHAINS);
export const prodnet = () =>
  hosted('zorva.example', {
    bitcoinNetwork: 'mainnet',
    litecoinNetwork: 'mainnet',
    addressValidationNetwork: 'prod',
    qirTokenAddress: '0x6c3a2d2f3b8d8d4e1c6a2d3f4e5b6c7d8e9f0a1b',
    walletConnectorAddress: '0x7d4b3e3a4c9e9e5f2d7b3e4a5f6c7d8e9f0a1b2c',
  });
