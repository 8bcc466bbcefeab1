import type { KeyValueStorage } from '@varantis/storage';

export type PromptFlag = 'stop_asking' | 'already_asked';

/** The user as a part of a key: however the name was typed, it is the same user. */
export function userScope(username: string): string {
  const name = username.trim().toLowerCase();
  try {
    return encodeURIComponent(name);
  } catch {
    // Half of a character pair, as a broken paste may leave it, can't be encoded.
    return encodeURIComponent(name.replace(/[\uD800-\uDFFF]/g, '\uFFFD'));
  }
}

const flagKey = (flag: PromptFlag, username?: string) => (username?.trim() ? `${flag}:${userScope(username)}` : flag);

/** What the player answered to the offer to save credentials, per user or, without one, for the device. */
export class PromptPreferences {
  constructor(private readonly store: KeyValueStorage) {}

  read = async (flag: PromptFlag, username?: string) => this.store.get(flagKey(flag, username));
  write = async (flag: PromptFlag, value: 'true' | 'false', username?: string) =>
    this.store.set(flagKey(flag, username), value);

  async isSet(flag: PromptFlag, username?: string): Promise<boolean> {
    try {
      return (await this.read(flag, username)) === 'true';
    } catch {
      return false;
    }
  }

  async clearForScope(scope: string): Promise<void> {
    await this.store.set(`stop_asking:${scope}`, 'false');
    await this.store.set(`already_asked:${scope}`, 'false');
  }
}
