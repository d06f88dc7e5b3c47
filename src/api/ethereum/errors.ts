/*
 * Turns a failed request into an error that callers recognise by its name, and later reads the
 * status back from an error by that same name.
 */
import { namedError, nameOf } from '~/lib/namedError';
import { get } from '~/lib/path';
import type { FailedResponse } from '../http';

const GAS_LIMIT_EXCEEDED = 'Error: base fee exceeds gas limit';
const NO_SERVERS = 'All requests failed. No servers available';

export class EthapiError extends namedError('EthapiError') {
  constructor(
    message: string | undefined,
    readonly status: number,
  ) {
    super(message);
  }
}
export const EthapiGasLimitExceededError = namedError('EthapiGasLimitExceededError');
/** Nobody answered, or the gateway found nobody who could. */
export const EthapiServerConnectionError = namedError('EthapiServerConnectionError');
export const InvalidTokenAddressError = namedError('InvalidTokenAddressError');

/**
 * The order decides. The gas limit message wins over any status, and a missing failure has to be
 * caught before the last line reads its status. A 503 becomes a connection error, a 404 with the
 * message "none" an `EthapiError` that carries 404.
 */
export function toEthapiError(failure: FailedResponse): Error {
  const message = get<string | undefined>(failure, 'data.message');
  if (message === GAS_LIMIT_EXCEEDED) return new EthapiGasLimitExceededError(message);
  if (!failure || failure.status >= 500 || message === NO_SERVERS)
    return new EthapiServerConnectionError(message);
  return new EthapiError(message, failure.status);
}

/** The status of a refused request, 0 when nobody answered it; nothing for every other failure. */
export function statusOf(error: unknown): number | undefined {
  if (nameOf(error) === 'EthapiServerConnectionError') return 0;
  return nameOf(error) === 'EthapiError' ? (error as EthapiError).status : undefined;
}
