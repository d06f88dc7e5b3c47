export type SpringConfig = { readonly tension: number; readonly friction: number; readonly mass?: number };

export type SpringState = {
  readonly position: number;
  /** Per second. */
  readonly velocity: number;
};

/** Nearer than this, and as slow, nobody sees a movement. */
const REST = 0.01;

/** Where a damped spring that pulls towards the target is some time later. It ends exactly on the target. */
export function advance(
  { position, velocity }: SpringState,
  target: number,
  { tension, friction, mass = 1 }: SpringConfig,
  milliseconds: number,
): SpringState {
  // Steps of a millisecond stay exact enough for the eye however long a frame took.
  for (let step = 0; step < Math.round(milliseconds); step += 1) {
    velocity += ((tension * (target - position) - friction * velocity) / mass) * 0.001;
    position += velocity * 0.001;
  }
  const resting = Math.abs(target - position) < REST && Math.abs(velocity) < REST;
  return resting ? { position: target, velocity: 0 } : { position, velocity };
}
