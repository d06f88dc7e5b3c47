import { desktop } from './bridge';

/** Starts the application over, from what it has stored. */
export const reload = (): void => window.location.reload();

/** Ends the application on the desktop; elsewhere it starts over. */
export function exit(): void {
  const shell = desktop();
  if (shell) shell.messages.send('application:exit');
  else reload();
}

/** Lets the desktop shell clear what it keeps. It answers nothing. */
export const resetDesktop = (): void => desktop()?.messages.send('application:reset');

/** Hears each time that a browser's user comes back from another window. Some browsers tell only one of the two ways. */
export function followReturns(listener: () => void): () => void {
  const tellIfVisible = () => document.hidden || listener();
  window.addEventListener('focus', listener);
  document.addEventListener('visibilitychange', tellIfVisible);
  return () => {
    window.removeEventListener('focus', listener);
    document.removeEventListener('visibilitychange', tellIfVisible);
  };
}

/** Hears each time that the user leaves for another window. It may be the last that the application hears. */
export function followDepartures(listener: () => void): void {
  // Some tests of the store run without a page.
  globalThis.addEventListener?.('blur', listener);
  globalThis.document?.addEventListener('visibilitychange', () => document.hidden && listener());
}

type PauseListeners = { readonly onPause: () => void; readonly onResume: () => void };

/** A phone tells when the application leaves the screen, and when it is back. */
export function followPauses({ onPause, onResume }: PauseListeners): void {
  globalThis.document?.addEventListener('pause', onPause);
  globalThis.document?.addEventListener('resume', onResume);
}
