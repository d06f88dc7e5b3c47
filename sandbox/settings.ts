import type { Hosted } from './hosted';
import type { Service } from './http';
import { sign, signatureKeys } from './signatures';

const DOCUMENT = 'settings/2';
/** The version of the terms lies beside the settings, and is not signed. */
const UNSIGNED = ['tosConfig'];
const SIGNED_FOR_THE_EXCHANGE = ['exchangeConfig', 'featureFlags'];

/** Signs the settings that the maker steers the application by: the seeded ones now, and others on command. */
export function createSettings(hosted: Hosted): Service {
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
  publish(hosted.read(DOCUMENT) as Record<string, object>);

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
