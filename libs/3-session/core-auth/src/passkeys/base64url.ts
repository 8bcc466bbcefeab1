/**
 * Turns base64url text into bytes and back by way of atob and btoa, which know only the + and /
 * alphabet. Padding is dropped here because atob does without it; text that is not base64 makes
 * atob throw.
 */
export function toBytes(text: string): Uint8Array<ArrayBuffer> {
  const binary = atob(text.replace(/-/g, '+').replace(/_/g, '/').replace(/=+$/, ''));
  return Uint8Array.from(binary, (letter) => letter.charCodeAt(0));
}

/**
 * Each byte becomes one character, as btoa requires. The bytes 255, 255 give '//8=' and then
 * '__8'.
 */
export function toBase64url(bytes: ArrayBuffer | Uint8Array): string {
  const list = bytes instanceof Uint8Array ? bytes : new Uint8Array(bytes);
  let binary = '';
  for (const byte of list) binary += String.fromCharCode(byte);
  return btoa(binary).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');
}
