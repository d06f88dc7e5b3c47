/**
 * The bytes of a text that the identity service, or whoever made a link, wants to have signed.
 *
 * The exchange takes the same kind of signature under an order, over the 32 bytes of the order's hash. A text as long
 * could therefore be somebody's order; only one of hexadecimal digits cannot be a hash.
 */
export function toSignableBytes(text: string): Uint8Array {
  const bytes = new TextEncoder().encode(text);
  if (bytes.length === 32 && !/^[\da-f]+$/i.test(text)) throw new Error('This text could be an order.');
  return bytes;
}
