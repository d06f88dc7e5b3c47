import { followReturns, reload } from './application';
import { wait } from './clock';
import { isDevelopmentBrowser } from './device';

/** Milliseconds in which the other windows hear of it, busy as they may be. What they have sent until then is noted. */
const TIME_TO_HEAR = 100;

/**
 * A browser may show the application in several windows, which share what is stored. The one that was opened last has it:
 * this settles when this window may read. Phones and the desktop shell have but one.
 *
 * @param onLoss Runs when another window has taken over. This one starts over as soon as its user comes back to it.
 */
export async function takeOver(onLoss: () => void): Promise<void> {
  if (!isDevelopmentBrowser()) return;
  await firstSight();
  if (!globalThis.BroadcastChannel) return;
  const windows = new BroadcastChannel('windows');
  windows.postMessage('opened');
  windows.onmessage = () => {
    windows.close();
    onLoss();
    // It also comes into view when another window is moved aside.
    followReturns(() => document.hasFocus() && reload());
    // It may lie in sight, and in use.
    for (const press of ['pointerdown', 'keydown']) window.addEventListener(press, reload, true);
  };
  if (await hasCompany()) await wait(TIME_TO_HEAR);
}

/** Whether any other window may be open. Each keeps a share of a lock for as long as it is there. */
async function hasCompany(): Promise<boolean> {
  const locks = await navigator.locks?.query().catch(() => undefined);
  navigator.locks?.request('window', { mode: 'shared' }, () => new Promise(() => {})).catch(() => {});
  return locks?.held?.length !== 0;
}

/** A window that is opened in the background takes nothing from the one in use. */
const firstSight = (): Promise<void> =>
  new Promise((resolve) => {
    const tellIfVisible = () => document.hidden || resolve();
    document.addEventListener('visibilitychange', tellIfVisible);
    tellIfVisible();
  });
