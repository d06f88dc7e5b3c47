import { useEffect, useState } from 'react';
import { advance, type SpringConfig, type SpringState } from '~/lib/spring';
import type { Animated } from '../withMotion';

/**
 * A number that follows its target as if a spring pulled it there.
 *
 * @example
 * const x = useSpring(isOpen ? 100 : 0, { tension: 210, friction: 20 });
 * return <Box style={{ transform: convert(x, (px) => `translateX(${px}px)`) }} />; // Box = withMotion(Flex)
 */
export function useSpring(target: number, config: SpringConfig, from = target): Animated<number> {
  const [spring] = useState(() => createSpring(from));
  const { tension, friction, mass } = config;
  useEffect(
    () => spring.moveTo(target, { tension, friction, mass }),
    [spring, target, tension, friction, mass],
  );
  return spring;
}

function createSpring(from: number) {
  const listeners = new Set<() => void>();
  let state: SpringState = { position: from, velocity: 0 };

  return {
    get: () => state.position,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Gives back how to stop; the next movement goes on from there, with the speed that it has. */
    moveTo(target: number, config: SpringConfig): () => void {
      let last = performance.now();
      const move = (time: number): void => {
        state = prefersStillness()
          ? { position: target, velocity: 0 }
          : advance(state, target, config, Math.min(time - last, LONGEST_FRAME));
        last = time;
        for (const listener of listeners) listener();
        if (state.position !== target || state.velocity !== 0) frame = requestAnimationFrame(move);
      };
      let frame = requestAnimationFrame(move);
      return () => cancelAnimationFrame(frame);
    },
  };
}

/** In milliseconds. After a pause of the page, the movement goes on instead of being over. */
const LONGEST_FRAME = 64;

const prefersStillness = (): boolean => matchMedia('(prefers-reduced-motion: reduce)').matches;
