export interface AuthEvent {
  name: string;
  parameters?: Record<string, string | number | boolean | null>;
}

/** The analytics library lies above this one and hands its client over at start-up. */
interface AuthAnalytics {
  logEvent(event: AuthEvent): unknown;
  getCurrentScreen?(): string | null | undefined;
}

const nobody: AuthAnalytics = { logEvent: () => undefined };
let client = nobody;

export function registerAuthAnalytics(next: AuthAnalytics | null): void {
  client = next ?? nobody;
}

/** Never fails and never waits: no login or logout may depend on analytics. */
export function logAuthEvent(name: string, parameters?: AuthEvent['parameters']): void {
  try {
    void Promise.resolve(client.logEvent({ name, parameters })).catch(() => undefined);
  } catch {
    // As above.
  }
}

export function currentScreenName(): string | undefined {
  try {
    return client.getCurrentScreen?.() ?? undefined;
  } catch {
    return undefined;
  }
}
