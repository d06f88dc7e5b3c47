/*
 * Lets the spring run from 0 and checks its rest and its overshoot.
 */
import { expect, test } from 'vitest';
import { advance } from './spring';

const STIFF = { tension: 210, friction: 20 };

test('a spring reaches its target and rests there, whatever the length of the frames', () => {
  const run = (frame: number) => {
    let state = { position: 0, velocity: 0 };
    for (let time = 0; time < 2000; time += frame) state = advance(state, -100, STIFF, frame);
    return state;
  };
  expect(run(16)).toEqual({ position: -100, velocity: 0 });
  // The runs last 2000 and 2048 milliseconds, so they agree only because the spring has come to
  // rest before either ends.
  expect(run(64)).toEqual(run(16));
});

test('on its way it passes the target a little', () => {
  const { position } = advance({ position: 0, velocity: 0 }, 100, STIFF, 300);
  expect(position).toBeGreaterThan(100);
  expect(position).toBeLessThan(110);
});
