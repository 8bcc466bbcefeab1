import { steadyNow } from '@varantis/platform';

import { fetchWithTimeout } from '../client/fetchWithTimeout';

interface TokenErrorEvent {
  message: string;
  code: string | number;
}

/** What the app needs of the bot-control service: it keeps and renews the token by itself. */
export interface AwsWafTokenProvider {
  init(integrationUrl: string, domain: string): void;
  /** Empty or nothing when no token can be had. */
  getToken(): Promise<string | null | undefined>;
  addListener(event: 'onTokenError', listener: (event: TokenErrorEvent) => void): { remove(): void };
  /** After a challenge: the old token would be challenged again. */
  renew?(): void;
}

/** Shortly before its end a token is already renewed, so that it can't run out on the way. */
const RENEW_BEFORE_MS = 10_000;
/** Short, because every gateway request waits for this one. */
const TOKEN_TIMEOUT_MS = 10_000;

/**
 * Asks the service's address for tokens; requests that wait at the same time share one question. It goes by a clock
 * that nothing sets: the first token comes before the platform has told the time.
 */
export function createTokenProvider(now: () => number = steadyNow): AwsWafTokenProvider {
  const listeners = new Set<(event: TokenErrorEvent) => void>();
  let address = '';
  let protectedDomain = '';
  let token = '';
  let endsAt = 0;
  let asking: Promise<string> | undefined;

  const fail = (message: string, code: string | number): string => {
    for (const listener of listeners) listener({ message, code });
    return '';
  };

  async function ask(): Promise<string> {
    try {
      const response = await fetchWithTimeout(`${address}/token?domain=${encodeURIComponent(protectedDomain)}`, {
        method: 'POST',
        timeoutMs: TOKEN_TIMEOUT_MS,
      });
      if (!response.ok) return fail('The token was refused', response.status);
      const answer = (await response.json()) as { token?: unknown; expiresInMs?: unknown };
      if (typeof answer.token !== 'string' || !answer.token) return fail('The answer holds no token', 'empty');
      token = answer.token;
      endsAt = now() + (typeof answer.expiresInMs === 'number' ? answer.expiresInMs : 0);
      return token;
    } catch {
      return fail('The token service gave no answer', 'unreachable');
    }
  }

  return {
    init(integrationUrl, domain) {
      address = integrationUrl;
      protectedDomain = domain;
    },
    async getToken() {
      if (token && now() < endsAt - RENEW_BEFORE_MS) return token;
      asking ??= ask().finally(() => {
        asking = undefined;
      });
      return asking;
    },
    addListener(_event, listener) {
      listeners.add(listener);
      return { remove: () => void listeners.delete(listener) };
    },
    renew() {
      token = '';
      endsAt = 0;
    },
  };
}

export const awsWafTokenProvider = createTokenProvider();
