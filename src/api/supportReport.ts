import type { DeviceInfo } from '~/native/device';
import { http } from './http';

export type SupportReport = {
  /** The e-mail address that the user wants an answer at. */
  readonly from: string;
  readonly description: string;
  readonly deviceInfo: DeviceInfo;
  /** Of the whole store, without its secrets. */
  readonly state: unknown;
  readonly appVersion: string;
  readonly errors: Readonly<Record<string, never>>;
};

/** A report may arrive twice, so it can be sent again where the first gateway stays silent. */
const TIMEOUT = 60_000;

export const send = (report: SupportReport): Promise<unknown> =>
  http.post('/report', report, { timeout: TIMEOUT });
