import { scryptAsync } from '@noble/hashes/scrypt.js';
import { randomBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';

/** For key stores that were written without a salt of their own. */
export const DEFAULT_SALT = 'zorva';

export const generateSalt = (byteCount = 32): string => base64.encode(randomBytes(byteCount));

/**
 * The 32 bytes that open what was sealed under the password. The salt counts as text, not as the bytes that it encodes.
 *
 * The work pauses for the page once in every frame's time. More often would cost: some browsers make 4 ms of each
 * pause.
 */
export const deriveKeyFromPassword = (password: string, salt?: string): Promise<Uint8Array> =>
  scryptAsync(password, salt || DEFAULT_SALT, { N: 2 ** 14, r: 8, p: 1, dkLen: 32, asyncTick: 16 });
