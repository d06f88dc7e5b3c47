import { phone } from './bridge';
import { wait } from './clock';
import { isAndroid } from './device';

/** The application starts only once it knows. */
const LIMIT_MS = 5000;

/** Only Android tells; a device that cannot be asked, or does not answer, counts as sound. */
export const isDeviceRooted = async (): Promise<boolean> =>
  isAndroid() && (await Promise.race([phone()?.rootDetection?.isRooted(), wait(LIMIT_MS)])) === 1;
