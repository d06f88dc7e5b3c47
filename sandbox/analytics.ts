import type { Service } from './http';

/** Keeps what the application tells of its use, as a list under `/control/hits`. */
export function createAnalytics(): Service {
  const hits: unknown[] = [];
  return {
    routes: [
      {
        method: 'POST',
        path: '/analytics/hits',
        answer: ({ body }) => {
          hits.push(body);
          return {};
        },
      },
      { method: 'GET', path: '/control/hits', answer: () => ({ body: hits }) },
    ],
  };
}
