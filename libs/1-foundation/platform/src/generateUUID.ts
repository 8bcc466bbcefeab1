import * as Crypto from 'expo-crypto';

const fromBytes = (bytes: Uint8Array): string => {
  bytes[6] = ((bytes[6] ?? 0) & 0x0f) | 0x40;
  bytes[8] = ((bytes[8] ?? 0) & 0x3f) | 0x80;
  const digits = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');
};

/** A random id from the platform's cryptographic source, or null where there is none. */
export function generateSecureUUID(): string | null {
  // A page without https has random values but no `randomUUID`.
  const ways = [() => Crypto.randomUUID(), () => fromBytes(Crypto.getRandomValues(new Uint8Array(16)))];
  for (const way of ways) {
    try {
      const id = way();
      if (id) return id;
    } catch {
      // The next way.
    }
  }
  return null;
}

export const generateUUID = (): string =>
  generateSecureUUID() ?? fromBytes(Uint8Array.from({ length: 16 }, () => Math.floor(Math.random() * 256)));
