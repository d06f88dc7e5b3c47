import { desktop, type PhoneDevice, phone } from './bridge';

export const PLATFORMS = { ios: 'ios', android: 'android', desktop: 'desktop' } as const;
export type Platform = (typeof PLATFORMS)[keyof typeof PLATFORMS];

/** The system types that the desktop shell reports. */
export const OS_TYPES = { LINUX: 'Linux', MACOS: 'Darwin', WINDOWS: 'Windows_NT' } as const;

export const isAndroid = (): boolean => phonePlatform() === PLATFORMS.android;
export const isIOS = (): boolean => phonePlatform() === PLATFORMS.ios;
export const isMobile = (): boolean => isAndroid() || isIOS();
export const isDesktop = (): boolean => desktop() !== undefined;
/** Neither a phone nor the desktop shell. */
export const isDevelopmentBrowser = (): boolean => !isMobile() && !isDesktop();

/** Web views before Android 5.1 lay out some boxes differently. */
export const isOldAndroid = (): boolean =>
  isAndroid() && Number.parseFloat(phone()?.device?.version ?? '') < 5.1;

/** A plain browser counts as a desktop. */
export const getPlatform = (): Platform =>
  isIOS() ? PLATFORMS.ios : isAndroid() ? PLATFORMS.android : PLATFORMS.desktop;

const phonePlatform = (): string | undefined => phone()?.device?.platform?.toLowerCase();

export type DeviceInfo =
  | ({ readonly platformType: 'mobile'; readonly userAgent: string } & PhoneDevice)
  | {
      readonly platformType: 'desktop';
      readonly release: string;
      readonly arch: string;
      readonly platform: string;
      readonly type: string;
      /** Whole seconds. */
      readonly uptime: number;
    }
  | typeof MOCK;

/** What a plain browser says that it is. */
export const MOCK = {
  platformType: 'mock',
  manufacturer: 'OnePlus',
  model: 'A0001',
  platform: 'Android',
  version: '7.1.2',
} as const;

export function getDeviceInfo(): DeviceInfo {
  const device = phone()?.device;
  if (device && isMobile())
    return { platformType: 'mobile', userAgent: navigator.userAgent, ...descriptionOf(device) };
  const os = desktop()?.os;
  if (os)
    return {
      platformType: 'desktop',
      release: os.release(),
      arch: os.arch(),
      platform: os.platform(),
      type: os.type(),
      uptime: Math.floor(os.uptime()),
    };
  return MOCK;
}

/** The bridge's record holds more than this, identifiers of the phone among it. */
function descriptionOf({ manufacturer, model, platform, version, isVirtual }: PhoneDevice): PhoneDevice {
  const known = Object.entries({ manufacturer, model, platform, version, isVirtual }).filter(
    ([, value]) => value !== undefined,
  );
  return Object.fromEntries(known);
}
