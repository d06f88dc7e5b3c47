import type { Hosted } from './hosted';
import type { Service } from './http';
import { sign, signatureKeys } from './signatures';

const DOCUMENT = 'settings/2';
/** The version of the terms lies beside the settings, and is not signed. */
const UNSIGNED = ['tosConfig'];
const SIGNED_FOR_THE_EXCHANGE = ['exchangeConfig', 'featureFlags'];

/**
 * Signs the settings that the maker steers the application by: the seeded ones now, and others on command. Where the seeds
 * say "<services>", the address of the services comes in.
 */
export function createSettings(hosted: Hosted, services: string): Service {
  const { general, exchange } = signatureKeys();

  function publish(entries: Readonly<Record<string, object>>): void {
    const signed = Object.entries(entries).map(([key, entry]) => [
      key,
      UNSIGNED.includes(key)
        ? entry
        : sign(entry, SIGNED_FOR_THE_EXCHANGE.includes(key) ? exchange : general),
    ]);
    hosted.write(DOCUMENT, { ...hosted.read(DOCUMENT), ...Object.fromEntries(signed) });
  }
  publish(JSON.parse(JSON.stringify(hosted.read(DOCUMENT)).replaceAll('<services>', services)));

  return {
    routes: [
      {
        method: 'PUT',
        path: '/control/settings/:key',
        answer: ({ params, body }) => {
          publish({ [params.key!]: { data: body } });
          return {};
        },
      },
    ],
  };
}
