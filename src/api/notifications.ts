import { environment } from '~/environment';
import { path } from '~/lib/url';
import { http } from './http';

export type NotificationSettings = {
  /** The push service's id of this device. */
  readonly playerId: string;
  /** The Ethereum address whose transfers are meant. */
  readonly address: string | undefined;
  readonly incomingTransactions: boolean;
  readonly outgoingTransactions: boolean;
};

/** Asks the maker for notifications about the transfers of an address. */
export async function setSettings({
  playerId,
  address,
  incomingTransactions,
  outgoingTransactions,
}: NotificationSettings): Promise<unknown> {
  const url = environment.notificationsApiUrl + path`/notifications/api/v1/users/${playerId}/settings`;
  const settings = { incomingTransactions, outgoingTransactions, address };
  return (await http.put<{ readonly data: unknown }>(url, settings)).data;
}
