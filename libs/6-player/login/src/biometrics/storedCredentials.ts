import type { LoginCredentials } from '@varantis/core-auth';
import { readJson } from '@varantis/platform';
import type { KeyValueStorage } from '@varantis/storage';
import { StoredCredentialsSchema } from './biometricTypes';

const KEY = 'creds';

/** The credentials in the device's keystore. The one place that reads or writes them. */
export class StoredCredentials {
  constructor(private readonly store: KeyValueStorage) {}

  exist = () => this.store.has(KEY);
  remove = () => this.store.remove(KEY);
  write = ({ username, password }: LoginCredentials) => this.store.set(KEY, JSON.stringify({ username, password }));

  /** Null for nothing and for what can't be used. Rejects when the keystore fails. */
  async read(): Promise<LoginCredentials | null> {
    const text = await this.store.get(KEY);
    return StoredCredentialsSchema.safeParse(readJson(text)).data ?? null;
  }
}
