import { phone } from './bridge';

export const show = (): void => phone()?.splashScreen?.show();

/** Waits a moment, so that the first page is painted before the splash screen uncovers it. */
export function hide(): void {
  setTimeout(() => phone()?.splashScreen?.hide(), 200);
}
