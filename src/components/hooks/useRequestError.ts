import { useState } from 'react';
import { done, rejected } from '~/store/thunk/selectors';

export type RequestStatus = { readonly done: boolean; readonly rejected: boolean };

/** Whether the last answer to a request was a failure; it stays so while the next one is under way. */
export function useRequestError(status: RequestStatus): boolean {
  const [failed, setFailed] = useState(false);
  // At once: an effect would first let the screen show the answer before.
  if (status.done && failed !== status.rejected) setFailed(status.rejected);
  return failed;
}

/** The status of a request, by the key that its actions carry. A new record on every call. */
export const requestStateSelector = (
  state: Parameters<typeof done>[0],
  requestName: string,
): RequestStatus => ({
  done: done(state, requestName),
  rejected: rejected(state, requestName),
});
