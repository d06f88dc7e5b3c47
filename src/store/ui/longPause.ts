/** Seconds that the application may be away without asking for the password again. */
const COURTESY_TIME = 90;

/** A clock that was set back must not keep the wallet open. */
export const isLongPause = (pausedAt: number, resumedAt: number): boolean =>
  resumedAt < pausedAt || resumedAt > pausedAt + COURTESY_TIME;
