/*
 * Registers devices and keeps their records in memory for as long as the service lives. POST makes
 * an id and stores the first record, PUT replaces the record but merges its tags with the known
 * ones, and GET shows it to whoever names the same `app_id`. Both writing routes go through
 * `keep`, which refuses a body without an `app_id` before anything is stored.
 */
import { randomUUID } from 'node:crypto';
import { Refusal, type Service } from './http';

type Tags = Readonly<Record<string, unknown>>;
type Device = { readonly app_id?: string; readonly tags?: Tags };

/** The push service, as desktops use it: a record for each device, with the tags that notifications are sent to. */
export function createPush(): Service {
  const devices = new Map<string, Device>();

  const find = (id: string): Device => {
    const device = devices.get(id);
    if (!device) throw new Refusal(404, { success: false, errors: ['No such player'] });
    return device;
  };
  const keep = (id: string, body: unknown, known: Tags = {}): void => {
    const device = body as Device;
    if (!device?.app_id) throw new Refusal(400, { success: false, errors: ['app_id is missing'] });
    // Tags that a request leaves out stay; an empty text takes one away.
    const tags = Object.entries({ ...known, ...device.tags }).filter(([, value]) => value !== '');
    // With known tags a=1 and b=2, a request with an empty a and c=3 leaves b=2 and c=3. Fields
    // other than tags come from this request alone.
    devices.set(id, { ...device, tags: Object.fromEntries(tags) });
  };

  return {
    routes: [
      {
        method: 'POST',
        path: '/push/api/v1/players',
        answer: ({ body }) => {
          const id = randomUUID();
          keep(id, body);
          return { body: { success: true, id } };
        },
      },
      {
        method: 'PUT',
        path: '/push/api/v1/players/:id',
        answer: ({ params, body }) => {
          // `find` runs before `keep`, so an unknown id gets 404 and no record is made for it.
          keep(params.id!, body, find(params.id!).tags);
          return { body: { success: true } };
        },
      },
      {
        method: 'GET',
        path: '/push/api/v1/players/:id',
        answer: ({ params, query }) => {
          const device = find(params.id!);
          if (query.get('app_id') !== device.app_id) throw new Refusal(403, { errors: ['Another app_id'] });
          return { body: { id: params.id, ...device } };
        },
      },
    ],
  };
}
