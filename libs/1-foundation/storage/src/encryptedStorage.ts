import { device } from './device';
import { createPersistentStorage } from './persistentStorage';
import { createSecureStorage } from './secureStorage';
import type { EncryptedStorage } from './types';

/** Some keystores refuse a value above 2048 bytes, and a token's length is not ours to choose. */
const PART_BYTES = 2000;

function split(text: string): string[] {
  const parts = [''];
  let bytes = 0;
  for (const character of text) {
    // UTF-8 never takes more than four bytes for a character.
    const size = character.charCodeAt(0) < 0x80 ? 1 : 4;
    if (bytes + size > PART_BYTES) {
      parts.push('');
      bytes = 0;
    }
    parts[parts.length - 1] += character;
    bytes += size;
  }
  return parts;
}

const partKey = (key: string, index: number) => `${key}#${index}`;

/**
 * For secrets of any length that have to survive a restart. The key's own entry in the keystore is
 * "<number of parts>:<first part>". It is removed first and written last, so that an interrupted
 * write reads as nothing. What an earlier version left in the clear is moved over when it is read.
 */
export function createEncryptedStorage(namespace = ''): EncryptedStorage {
  const keystore = createSecureStorage(namespace);
  const clear = createPersistentStorage(namespace);

  async function remove(key: string): Promise<void> {
    if (await clear.has(key)) {
      await clear.remove(key);
      // The device's store only appends: the text would stay in its file.
      device().trim();
    }
    await keystore.remove(key);
    let count = 1;
    while (await keystore.has(partKey(key, count))) count += 1;
    // From the end: a keystore can't be listed, so the parts behind a gap would never be found again.
    for (let index = count - 1; index > 0; index -= 1) await keystore.remove(partKey(key, index));
  }

  async function set(key: string, value: string): Promise<void> {
    const [first, ...rest] = split(value);
    await remove(key);
    for (const [index, part] of rest.entries()) await keystore.set(partKey(key, index + 1), part);
    await keystore.set(key, `${rest.length + 1}:${first}`);
  }

  async function get(key: string): Promise<string | undefined> {
    const leftOver = await clear.get(key);
    if (leftOver !== undefined) {
      // A keystore that fails costs the value at the next start; it does not stay in the clear.
      await set(key, leftOver).catch(() => undefined);
      return leftOver;
    }
    const [, count, first] = /^(\d+):([\s\S]*)$/.exec((await keystore.get(key)) ?? '') ?? [];
    let text = first;
    for (let index = 1; text !== undefined && index < Number(count); index += 1) {
      const part = await keystore.get(partKey(key, index));
      text = part === undefined ? undefined : text + part;
    }
    return text;
  }

  // A phone runs the app once: nobody else writes.
  return { get, set, remove, has: async (key) => (await get(key)) !== undefined, watch: () => () => {} };
}
