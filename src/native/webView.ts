import { environment, version } from '~/environment';
import { getPlatform } from './device';

/** The outside service that records how its pages are used; its loader stands in the application's own page. */
const RECORDER_HOST = 'recorder.example';

export type WebViewOptions = {
  /** The user's consent to share usage, and the installation's id. */
  readonly analytics: { readonly enabled: boolean; readonly instanceId: string };
  readonly language: string;
};

/** Shows a page and speaks its protocol; the scripts run in it after every load. Gives what takes the page away. */
type OpenWebsite<Callbacks> = (url: string, callbacks: Callbacks, scripts: readonly string[]) => () => void;

/**
 * Opens a web page that is told on what it runs.
 *
 * @example
 * const webView = createWebView(openWebsite);
 * webView('https://identity.example/', { closed }, { analytics, language: 'en' });
 */
export const createWebView =
  <Callbacks>(openWebsite: OpenWebsite<Callbacks>) =>
  (url: string, callbacks: Callbacks, { analytics, language }: WebViewOptions): (() => void) =>
    openWebsite(
      decorateUrl(url, language),
      callbacks,
      environment.sessionRecording.enabled && analytics.enabled
        ? [recordingScript(analytics.instanceId)]
        : [],
    );

export const decorateUrl = (url: string, language: string): string =>
  `${url}${url.includes('?') ? '&' : '?'}os=${getPlatform()}&v=${version}&lang=${language}`;

/** The recorder's own loader, then a function that names the installation as soon as the recorder is there. */
export function recordingScript(instanceId: string): string {
  const loader = Array.from(document.scripts, ({ text }) => text).find((text) =>
    text.includes(RECORDER_HOST),
  );
  return `${loader ?? ''}
(function identify() {
  if (window.recorder) window.recorder.identify(${toScriptText(instanceId)});
  else setTimeout(identify, 500);
})();`;
}

/** JSON that can stand in a script of any age, and inside an element: it ends neither a line nor the element. */
const toScriptText = (text: string): string =>
  JSON.stringify(text).replace(
    /[<\u2028\u2029]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
