import { phone, type ShareOptions } from './bridge';
import { copy } from './clipboard';
import { isDesktop } from './device';

/** Opens the phone's share sheet; the desktop copies the message instead. */
export async function share(options: ShareOptions): Promise<unknown> {
  const sheet = phone()?.share;
  if (sheet) return sheet.open(options);
  return isDesktop() ? copy(options) : { completed: true, app: 'facebook' };
}
