import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { Action } from '~/store/shared/actions';

/** Has something kept up to date as long as the component is shown: by the updater of the first render. */
export function usePolling(start: Action, stop: Action): void {
  const dispatch = useDispatch();
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was started is what has to be stopped.
  useEffect(() => {
    dispatch(start);
    return () => {
      dispatch(stop);
    };
  }, []);
}
