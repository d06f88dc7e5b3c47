import { hostedBackend } from './hosted';

/** The HTML of a web page, which the hosted backend fetches in our place. */
export async function fetchHtml(url: string): Promise<string> {
  const html = await hostedBackend.call('htmlProxy-getHtml', url);
  return typeof html === 'string' ? html : '';
}
