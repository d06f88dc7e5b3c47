import { phone } from './bridge';

/** Texts keep the application's sizes, whatever size the user prefers elsewhere: the pages are laid out for them. */
export const keepTextSize = (): void => phone()?.accessibility?.usePreferredTextZoom(false);
