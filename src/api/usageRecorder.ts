/**
 * The outside service that records how the application is used. Its script, which the tag manager brings, puts this on
 * the page.
 */
export type UsageRecorder = {
  restart(): void;
  shutdown(): void;
  identify(installation: string, properties: Readonly<Record<string, unknown>>): void;
};

export const getRecorder = (): UsageRecorder | undefined =>
  (globalThis as { readonly recorder?: UsageRecorder }).recorder;
