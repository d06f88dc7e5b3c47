import { useEffect, useRef } from 'react';

/**
 * What ends late must not touch the page that has come since: this runs a piece of work only while the component is there.
 *
 * @example
 * const whileOpen = useWhileOpen();
 * await copy({ message });
 * whileOpen(() => dispatch(popPage()));
 */
export function useWhileOpen(): (work: () => void) => void {
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return (work) => {
    if (isOpen.current) work();
  };
}
