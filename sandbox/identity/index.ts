/*
 * Plays an identity check in memory: it hands out a text for an address, verifies the signature on
 * it and then moves that user to the next state. The status route reports the state, which a
 * control route can also set directly. Two maps carry all of this, one from user to reply and one
 * from text to the address it was made for.
 */
import { randomUUID } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { type Hex, recoverMessageAddress } from 'viem';
import { takeScripts } from '../devices/openedPage';
import { type Question, Refusal, type Service } from '../http';
import { REPLIES } from './replies';

export const VENDOR = 'application/vnd.zorva.api+json;version=3.0.0';
/** What the application signs in a plain browser, where no page hands it a text. It is taken from anybody. */
const PLACEHOLDER = '0x5aeda56215b167893e80b4fe645ba6d5bab767de';

/** The identity service with its page, and the backend's word on each user. Users are known by their Ethereum address. */
export function createIdentity(services: string): Service {
  // Keyed by address in lower case. A user without an entry is reported as not verified.
  const replies = new Map<string, unknown>();
  /** For whom each text was made. */
  const texts = new Map<string, string>();

  // Lowered so that the checksummed and the plain spelling of an address lead to the same entry.
  const userOf = ({ params }: Question) => params.address!.toLowerCase();

  // Returns the reason for a failure, or undefined on success. The user is the signer recovered
  // from the signature, not an address that the request claims.
  async function verify(message: string, signature: Hex): Promise<string | undefined> {
    const signer = (await recoverMessageAddress({ message, signature })).toLowerCase();
    if (message !== PLACEHOLDER && texts.get(message) !== signer) return 'The address did not sign this text';
    // A text works once: after a success it is unknown, while a failed attempt leaves it usable
    // for its owner.
    texts.delete(message);
    replies.set(signer, REPLIES.missing_steps);
    return undefined;
  }

  return {
    routes: [
      {
        method: 'GET',
        path: '/api/ico/kyc/status/:address',
        answer: (question) => ({ body: replies.get(userOf(question)) ?? REPLIES.not_verified }),
      },
      { method: 'GET', path: '/api/ico/kyc/url', answer: () => ({ body: { url: `${services}/identity/` } }) },
      {
        method: 'GET',
        path: '/api/ico/kyc/email/tier-1/:address',
        // The header must equal the vendor type exactly; a list that merely contains it is
        // answered with 406.
        answer: ({ headers }) => {
          if (headers.accept !== VENDOR) throw new Refusal(406, { message: `Accept ${VENDOR}` });
          return { body: { status: 'success' } };
        },
      },
      {
        method: 'POST',
        path: '/identity/verify-address',
        async answer({ body }) {
          const { message, signature } = (body ?? {}) as { message?: unknown; signature?: unknown };
          // 130 hexadecimal digits are 65 bytes: 32 for r, 32 for s and one for v. Capital digits
          // are refused.
          if (typeof message !== 'string' || !/^0x[\da-f]{130}$/.test(String(signature)))
            throw new Refusal(400, { message: 'Needs a text and a signature' });
          // A wrong signer is still answered with status 200; the page has to read the result
          // field.
          const error = await verify(message, signature as Hex);
          return { body: error ? { result: 'error', error } : { result: 'success' } };
        },
      },
      {
        method: 'POST',
        path: '/identity/text/:address',
        answer: (question) => {
          // The random part makes texts differ, so one address can have several open at a time.
          const text = `I hold the key of ${userOf(question)}: ${randomUUID()}`;
          texts.set(text, userOf(question));
          return { body: text };
        },
      },
      {
        method: 'GET',
        path: '/identity/*',
        // Reads the page anew on each request, so edits to it show without a restart. The script
        // goes in through a function because replace would interpret "$" sequences in a plain
        // replacement string.
        async answer() {
          const page = await readFile(join(import.meta.dirname, 'page.html'), 'utf8');
          const states = Object.keys(REPLIES).map((name) => `<option>${name}</option>`);
          return {
            body: page
              .replace('/* takeScripts */', () => `(${takeScripts})();`)
              .replace('<!-- states -->', states.join('')),
            headers: { 'content-type': 'text/html; charset=utf-8' },
          };
        },
      },
      {
        method: 'PUT',
        path: '/control/identity/:address',
        answer: (question) => {
          const { body } = question;
          // A string names one of the known states. Object.hasOwn keeps inherited names such as
          // "toString" from passing as one.
          if (typeof body === 'string' && !Object.hasOwn(REPLIES, body))
            throw new Refusal(400, { message: `The states are ${Object.keys(REPLIES).join(', ')}` });
          // Any other body becomes the reply itself. A request without a body stores undefined,
          // which puts the user back to not verified.
          replies.set(
            userOf(question),
            typeof body === 'string' ? REPLIES[body as keyof typeof REPLIES] : body,
          );
          return {};
        },
      },
    ],
  };
}
