/**
 * The address that a frame may load: a web address away from the application, whose own pages would reach the one
 * around the frame. Any other, as "javascript:…" or "data:…", gives nothing.
 *
 * @example
 * toFrameAddress('https://zorva.example/terms', document.baseURI); // the same
 * toFrameAddress('index.html', document.baseURI); // undefined
 */
export function toFrameAddress(address: string, applicationPage: string): string | undefined {
  try {
    const { protocol, origin, href } = new URL(address, applicationPage);
    const isOutside = origin !== new URL(applicationPage).origin;
    return isOutside && (protocol === 'https:' || protocol === 'http:') ? href : undefined;
  } catch {
    return undefined;
  }
}
