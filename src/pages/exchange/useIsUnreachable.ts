import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { requestStateSelector, useRequestError } from '~/components/hooks/useRequestError';
import { isEqual } from '~/lib/equality';
import type { RootState } from '~/store/reducer';
import { pending } from '~/store/thunk/selectors';

/** In milliseconds. Each question takes the place of an older one, which never fails then. */
const SILENCE = 10_000;

/** Whether the exchange has failed to answer a kind of request, by its key, or has not answered for a while. */
export function useIsUnreachable(request: string): boolean {
  const status = useSelector((state: RootState) => requestStateSelector(state, request), isEqual);
  const hasFailed = useRequestError(status);
  const isPending = useSelector((state: RootState) => pending(state, request));
  const [isSilent, setIsSilent] = useState(false);
  useEffect(() => {
    if (!isPending) return setIsSilent(false);
    const timer = setTimeout(() => setIsSilent(true), SILENCE);
    return () => clearTimeout(timer);
  }, [isPending]);
  return hasFailed || isSilent;
}
