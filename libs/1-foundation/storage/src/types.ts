/** Texts under keys. Any operation may reject; a rejected one leaves the other keys as they were. */
export interface KeyValueStorage {
  /** Undefined when the key holds nothing. */
  get(key: string): Promise<string | undefined>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  has(key: string): Promise<boolean>;
}

export interface EncryptedStorage extends KeyValueStorage {
  /** Calls back when another browser tab may have changed the key. Returns the way to stop. */
  watch(key: string, listener: () => void): () => void;
}
