import { stripHexPrefix } from '~/lib/hex';

/** The first topic of every `LogUserAdded(address,address)`. */
export const LOG_USER_ADDED_EVENT_TOPICS =
  '0x341c3eb6378732c9923fd02ea04564f599626c0f9b3fc49526dfd712d7cf7a54';

type Log = { readonly topics?: readonly string[]; readonly data?: string };
type Activation = { readonly transactionReceipt?: { readonly logs?: readonly unknown[] } };

/** Finds the trading wallet that a transaction has created: 40 digits, without "0x". */
export const extractTradingWalletAddress = (transaction?: Activation): string | undefined =>
  fromLogs(transaction?.transactionReceipt?.logs as readonly Log[] | undefined);

/** The exchange tells of the new wallet in the first log. */
export function fromLogs([log]: readonly Log[] = []): string | undefined {
  if (log?.topics?.[0] !== LOG_USER_ADDED_EVENT_TOPICS) return undefined;
  return stripHexPrefix(log.data ?? '').replace('0'.repeat(24), '');
}
