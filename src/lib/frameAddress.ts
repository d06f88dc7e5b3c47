/**
 * The address that a frame may load: a web address, or one of the application's own. Any other, as "javascript:…" or
 * "data:…", gives nothing.
 *
 * @example
 * toFrameAddress('terms.html', 'file:///app/index.html'); // "file:///app/terms.html"
 */
export function toFrameAddress(address: string, applicationPage: string): string | undefined {
  if (!address) return undefined;
  try {
    const { protocol, href } = new URL(address, applicationPage);
    const isOwn = href.startsWith(new URL('.', applicationPage).href);
    return isOwn || protocol === 'https:' || protocol === 'http:' ? href : undefined;
  } catch {
    return undefined;
  }
}
