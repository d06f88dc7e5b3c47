/*
 * Keeps the settings in memory, one entry for each id. PUT checks an entry and stores it, GET
 * gives back what is stored, and an id that was never put gets an answer whose data is undefined.
 */
import { Refusal, type Service } from './http';

type Settings = {
  readonly incomingTransactions?: unknown;
  readonly outgoingTransactions?: unknown;
  readonly address?: unknown;
};

/** Of which transfers each device wants to hear. A device is known by its id at the push service. */
export function createNotifications(): Service {
  const settings = new Map<string, Settings>();
  const path = '/notifications/api/v1/users/:id/settings';
  return {
    routes: [
      {
        method: 'PUT',
        path,
        answer: ({ params, body }) => {
          // A missing body counts as an empty one, so it meets the refusal below instead of
          // failing here.
          const { incomingTransactions, outgoingTransactions, address } = (body ?? {}) as Settings;
          const areFlags = [incomingTransactions, outgoingTransactions].every(
            (flag) => typeof flag === 'boolean',
          );
          if (!params.id || !areFlags || !/^0x[\da-f]{40}$/i.test(String(address)))
            throw new Refusal(400, { message: 'Needs a device, an address and two flags' });
          // The three fields replace an earlier entry whole; whatever else was sent is dropped.
          settings.set(params.id, { incomingTransactions, outgoingTransactions, address });
          return { body: { data: settings.get(params.id) } };
        },
      },
      { method: 'GET', path, answer: ({ params }) => ({ body: { data: settings.get(params.id!) } }) },
    ],
  };
}
