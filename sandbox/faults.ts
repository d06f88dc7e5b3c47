import type { Fault, Service } from './http';

type Order = Fault & {
  /** Requests whose path begins so; all of them without it. */
  readonly path?: string;
  /** Only requests to this address: 0 the first gateway, 1 the second, 2 the services, 3 the outside site. */
  readonly door?: number;
  /** How many requests it befalls; without a number all, until the faults are cleared. */
  times?: number;
};

export type Faults = Service & { take(door: number, path: string): Fault | undefined };

/**
 * Lets the services misbehave on command.
 *
 * @example
 * POST /control/faults { "kind": "silence", "path": "/api", "door": 0 }
 */
export function createFaults(): Faults {
  let orders: Order[] = [];
  return {
    take(door, path) {
      if (path.startsWith('/control/')) return undefined;
      const order = orders.find(
        (order) => (order.door ?? door) === door && path.startsWith(order.path ?? '') && order.times !== 0,
      );
      if (order?.times) order.times -= 1;
      return order;
    },
    routes: [
      {
        method: 'POST',
        path: '/control/faults',
        answer: ({ body }) => {
          orders.push({ ...(body as Order) });
          return {};
        },
      },
      {
        method: 'DELETE',
        path: '/control/faults',
        answer: () => {
          orders = [];
          return {};
        },
      },
    ],
  };
}
