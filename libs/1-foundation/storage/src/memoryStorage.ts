/** The calls of a device's keystore, answered from memory. */
export interface SecretKeeper {
  read(key: string): Promise<string | null | undefined>;
  write(key: string, value: string): Promise<void>;
  erase(key: string): Promise<void>;
}

/**
 * One map serves every namespace here; the complete key that the secure storage builds is all that
 * keeps their secrets apart.
 */
const kept = new Map<string, string>();

export const memoryKeeper: SecretKeeper = {
  read: async (key) => kept.get(key),
  write: async (key, value) => void kept.set(key, value),
  erase: async (key) => void kept.delete(key),
};

export const clearMemoryKeeper = (): void => kept.clear();
