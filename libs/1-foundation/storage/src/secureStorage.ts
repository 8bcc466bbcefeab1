import { secretKeeper } from './secretKeeper';
import type { KeyValueStorage } from './types';

/** The keystore takes letters, digits, "-", "_" and "."; the dot marks what stands for another character. */
const plain = (text: string) =>
  text.replace(/[^A-Za-z0-9_-]/g, (character) => `.${character.charCodeAt(0).toString(16).padStart(4, '0')}`);

/** A feature's own storage for secrets. */
export function createSecureStorage(namespace = ''): KeyValueStorage {
  const at = (key: string) => `${plain(namespace)}..${plain(key)}`;
  return {
    get: async (key) => (await secretKeeper.read(at(key))) ?? undefined,
    set: async (key, value) => secretKeeper.write(at(key), value),
    remove: async (key) => secretKeeper.erase(at(key)),
    has: async (key) => ((await secretKeeper.read(at(key))) ?? undefined) !== undefined,
  };
}
