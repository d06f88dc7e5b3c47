import { environment } from '~/environment';
import { send } from './transport';

/** The latest come last. */
const LONGEST_TRACE = 50;

let settings: { readonly release: string; readonly environment: string } | undefined;
let user: Readonly<Record<string, unknown>> | undefined;
let trace: readonly string[] = [];
let describe: () => unknown = () => undefined;

/** From here on errors are reported, if the build has a project to report to. */
export function crashReportConfig(options: typeof settings): void {
  settings = options;
}

/**
 * Reports what nobody catches. It takes the window's one error handler, which the start-up replaces by its own as soon
 * as the device is ready, so that no error is reported twice.
 */
export function crashReportInstall(): void {
  window.onerror = (message, _source, _line, _column, error) => crashReportCaptureException(error ?? message);
  window.addEventListener('unhandledrejection', ({ reason }) => crashReportCaptureException(reason));
}

/** Whom later reports are about. */
export function crashReportUserConfig(about: typeof user): void {
  user = about;
}

export function crashReportCaptureException(error: unknown): void {
  if (!settings || !environment.errorTrackingApiKey) return;
  const report = { ...settings, user, error: inWords(error), trace, context: readContext() };
  send({
    method: 'post',
    url: environment.errorTrackingApiKey,
    headers: { 'Content-Type': 'application/json' },
    data: report,
  }).catch((failure: unknown) => console.error('The crash report was not sent', failure));
}

/** What the store adds to the reports. Whoever calls this leaves out what must not be known. */
export const crashReporter = {
  /** One step on the way to a possible crash. */
  leaveTrace(step: string): void {
    trace = [...trace, step].slice(-LONGEST_TRACE);
  },
  /** Asked only when there is something to report. */
  setContext(describeContext: () => unknown): void {
    describe = describeContext;
  },
};

const inWords = (error: unknown) =>
  error instanceof Error
    ? { name: error.name, message: error.message, stack: error.stack }
    : { message: String(error) };

/** A report without its context is better than none. */
function readContext(): unknown {
  try {
    const context = describe();
    JSON.stringify(context);
    return context;
  } catch (error) {
    return `Not readable: ${error}`;
  }
}
