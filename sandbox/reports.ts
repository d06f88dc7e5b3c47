import type { Service } from './http';

/** Takes what the application tells its maker: the users' reports, and its own about crashes. */
export function createReports(): Service {
  const reports: { readonly kind: 'support' | 'crash'; readonly report: unknown }[] = [];
  return {
    routes: [
      {
        method: 'POST',
        path: '/report',
        answer: ({ body }) => {
          reports.push({ kind: 'support', report: body });
          return { body: {} };
        },
      },
      {
        method: 'POST',
        path: '/crashes/:project',
        answer: ({ body }) => {
          reports.push({ kind: 'crash', report: body });
          return { body: {} };
        },
      },
      { method: 'GET', path: '/control/reports', answer: () => ({ body: reports }) },
    ],
  };
}
