import type { HostedBackend } from '~/api/hosted/face';
import type { Dispatch } from './requests';

/** What every workflow is handed when it starts. */
export type Services = {
  /** For callbacks outside the workflow; inside it there is `put`. */
  readonly dispatch: Dispatch;
  readonly hostedBackend: HostedBackend;
};
export type Workflow = (services: Services) => unknown;
