import { type DesktopSettings, installDesktop } from './desktop';
import { takeScripts } from './openedPage';
import { installPhone, type PhoneSettings } from './phone';
import type { Outcome } from './phoneServices';

/**
 * Reads from the page's address which device it runs in, before the application does:
 *
 *   /?device=phone&platform=iOS&touchId=cancel
 *   /?device=desktop&system=Darwin
 *
 * On a phone the settings `platform`, `version`, `biometrics` ("face" or "touch") and `rooted` ("true") are known; any
 * other name is a service and its outcome: "accept", "refuse", "silence", "cancel" or "missing". The console offers the
 * device as `controls`: `controls.pause()`, `controls.outcomes.share = 'refuse'`, `controls.asked`.
 */
const { device, ...settings } = Object.fromEntries(new URLSearchParams(location.search));

// Pages inside the application's page are driven by it.
if (window !== window.top) takeScripts();
else if (device === 'phone') Object.assign(window, { controls: installPhone(phoneSettings(settings)) });
else if (device === 'desktop')
  Object.assign(window, { controls: installDesktop(settings as DesktopSettings) });

function phoneSettings({ platform, version, biometrics, rooted, ...outcomes }: Record<string, string>) {
  return {
    platform,
    version,
    biometrics,
    rooted: rooted === 'true',
    outcomes: outcomes as Record<string, Outcome>,
  } as PhoneSettings;
}
