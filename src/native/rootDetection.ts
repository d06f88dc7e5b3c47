import { phone } from './bridge';
import { isAndroid } from './device';

/** Only Android tells; a device that cannot be asked counts as sound. */
export const isDeviceRooted = async (): Promise<boolean> =>
  isAndroid() && (await phone()?.rootDetection?.isRooted()) === 1;
