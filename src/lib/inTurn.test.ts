/*
 * Holds look-ups open by hand to see which start and which are shared.
 */
import { expect, test } from 'vitest';
import { inTurn } from './inTurn';

test('look-ups run a few at a time, and who waits for the same thing shares one', async () => {
  const running: { key: string; end(): void }[] = [];
  const started: string[] = [];
  const lookUp = inTurn(2, async (key: string) => {
    started.push(key);
    await new Promise<void>((resolve) => running.push({ key, end: resolve }));
    // A failed look-up must free its place too, or the waiting ones would never start.
    if (key === 'b') throw new Error('lost');
    return key;
  });
  // The first "a" already runs when the second comes, so that one waits anew, and the third shares
  // it.
  const answers = Promise.allSettled(['a', 'b', 'a', 'c', 'a', 'c'].map((key) => lookUp(key)));
  while (running.length > 0 || started.length < 4) {
    await new Promise((resolve) => setTimeout(resolve));
    expect(running.length).toBeLessThanOrEqual(2);
    running.shift()?.end();
  }
  expect(started).toEqual(['a', 'b', 'a', 'c']);
  expect((await answers).map((answer) => ('value' in answer ? answer.value : 'lost'))).toEqual([
    ...['a', 'lost', 'a'],
    ...['c', 'a', 'c'],
  ]);
});
