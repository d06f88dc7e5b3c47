import { scryptAsync } from '@noble/hashes/scrypt.js';
import { randomBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { inBackground } from '~/native/clock';

/** For key stores that were written without a salt of their own. */
export const DEFAULT_SALT = 'zorva';

export const generateSalt = (byteCount = 32): string => base64.encode(randomBytes(byteCount));

const running = new Map<string, Promise<Uint8Array>>();

/**
 * The 32 bytes that open what was sealed under the password. The salt counts as text, not as the bytes that it encodes.
 *
 * This is the slow step: whoever asks for a key that is being derived waits for the same one.
 */
export function deriveKeyFromPassword(password: string, salt?: string): Promise<Uint8Array> {
  const question = JSON.stringify([password, salt]);
  const asked = running.get(question);
  if (asked) return asked;
  const answer = derive(password, salt || DEFAULT_SALT).finally(() => running.delete(question));
  running.set(question, answer);
  return answer;
}

/**
 * The work pauses for the page once in every frame's time. More often would cost: some browsers make 4 ms of each
 * pause.
 */
const derive = (password: string, salt: string): Promise<Uint8Array> =>
  inBackground(() => scryptAsync(password, salt, { N: 2 ** 14, r: 8, p: 1, dkLen: 32, asyncTick: 16 }));
