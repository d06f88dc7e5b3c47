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

/** Milliseconds for each gateway. */
const TIMEOUT = 15_000;
/** Characters that a slow network carries in a millisecond: a wallet with a long history has much to tell. */
const SLOWEST = 20;

/** A report may arrive twice, so it is sent again where the first gateway stays silent. */
export const send = (report: SupportReport): Promise<unknown> =>
  http.post('/report', report, { timeout: Math.max(TIMEOUT, JSON.stringify(report).length / SLOWEST) });
