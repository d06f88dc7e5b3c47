import { toLocalISOString } from '~/lib/dateTime';
import { get, set } from '~/lib/path';
import { getUnixTimestamp } from '~/native/clock';
import type { StoredState } from '../core/actions';
import type { MigrationRecord } from '../support/reducer';

/**
 * Brings a stored state from an older shape to the next one. It gives its input back unchanged when that shape is not
 * there. What the stored state held beyond today's slices is still there to be read, and gone with the next write.
 */
export type Migration = (state: StoredState) => StoredState;

/** From four digits to the migration, in the order in which they run. */
export type Registry = Readonly<Record<string, Migration>>;

/**
 * Runs the migrations that this installation has not had yet, and notes them in the state itself: the note and the
 * migrated slices reach the device together or not at all.
 */
export function migrate(state: StoredState, registry: Registry): StoredState {
  const applied = get<MigrationRecord>(state, 'support.migrations', {});
  const pending = Object.keys(registry).filter((key) => !Object.hasOwn(applied, key));
  const migrated = pending.reduce((current, key) => registry[key]!(current), state);
  const runAt = getUnixTimestamp();
  const entry = { runAt, runAtFormatted: toLocalISOString(runAt) };
  return set(migrated, 'support.migrations', {
    ...applied,
    ...Object.fromEntries(pending.map((key) => [key, entry])),
  });
}
