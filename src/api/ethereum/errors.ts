import { namedError, nameOf } from '~/lib/namedError';
import { get } from '~/lib/path';
import type { FailedResponse } from '../http';

const GAS_LIMIT_EXCEEDED = 'Error: base fee exceeds gas limit';
export const NO_SERVERS = 'All requests failed. No servers available';

export class EthapiError extends namedError('EthapiError') {
  constructor(
    message?: string,
    /** Absent when nobody answered. */
    readonly status?: number,
  ) {
    super(message);
  }
}
export const EthapiGasLimitExceededError = namedError('EthapiGasLimitExceededError');
export const EthapiServerConnectionError = namedError('EthapiServerConnectionError');
export const InvalidTokenAddressError = namedError('InvalidTokenAddressError');

export function toEthapiError(failure: FailedResponse): Error {
  const message = get<string | undefined>(failure, 'data.message');
  return message === GAS_LIMIT_EXCEEDED
    ? new EthapiGasLimitExceededError(message)
    : new EthapiError(message, failure?.status);
}

/** The status of a refused request, 0 when nobody answered it; nothing for every other failure. */
export function statusOf(error: unknown): number | undefined {
  return nameOf(error) === 'EthapiError' ? ((error as EthapiError).status ?? 0) : undefined;
}
