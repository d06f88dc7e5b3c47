import { desktop } from './bridge';

/** Ends the application on the desktop; elsewhere it starts over. */
export function exit(): void {
  const shell = desktop();
  if (shell) shell.messages.send('application:exit');
  else window.location.reload();
}

/** Lets the desktop shell clear what it keeps. It answers nothing. */
export const resetDesktop = (): void => desktop()?.messages.send('application:reset');
