import type { HostedBackend } from '~/api/hosted/face';
import type { Action } from './actions';

/** What every workflow is handed when it starts. */
export type Services = {
  /** For callbacks outside the workflow; inside it there is `put`. */
  readonly dispatch: (action: Action) => unknown;
  readonly hostedBackend: HostedBackend;
};
export type Workflow = (services: Services) => unknown;
