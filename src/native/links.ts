import { phone } from './bridge';
import { isAndroid, isIOS } from './device';

/** They run or read something inside the application instead of leaving it. */
const REFUSED_SCHEMES = ['javascript:', 'data:', 'file:', 'vbscript:', 'blob:'];

/**
 * Opens an address outside the application: in the system's browser, or in whatever opens its scheme. The features are
 * those of a browser's window, as "location=yes".
 */
export function open(url: string, ...features: readonly string[]): void {
  const scheme = schemeOf(url);
  const links = phone()?.links;
  if (!scheme || REFUSED_SCHEMES.includes(scheme)) console.warn('Refused to open', url);
  else if (links) links.open(url, '_system', ...features);
  else window.open(url, '_system', [...features, 'noopener'].join());
}

export type SpecificLink = {
  readonly url: string;
  readonly iosAppId: string;
  readonly androidPackageName: string;
};

/** Opens a link that belongs to another application, or that application's store page when it is not installed. */
export async function specificOpen({ url, iosAppId, androidPackageName }: SpecificLink): Promise<void> {
  if (isAndroid()) {
    const installed = !androidPackageName || (await canOpen(androidPackageName));
    open(installed ? url : `market://details?id=${androidPackageName}`);
  } else if (isIOS()) {
    const installed = !iosAppId || (await canOpen(`${url.split('://')[0]}://`));
    open(installed ? url : `itms-apps://apps.apple.com/us/app/id${iosAppId}?mt=8`);
  }
}

/** When the device cannot tell, the link itself is worth a try. */
async function canOpen(packageOrScheme: string): Promise<boolean> {
  try {
    return (await phone()?.links?.canOpen(packageOrScheme)) ?? true;
  } catch {
    return true;
  }
}

function schemeOf(url: string): string | undefined {
  try {
    return new URL(url, globalThis.location?.href).protocol;
  } catch {
    return undefined;
  }
}
