import type { User } from '@varantis/core-auth';
import { type Observable, observe } from '@varantis/state';
import type { DynatraceRNMonitoring } from './DynatraceRNMonitoring';

/** By the account's number alone: no name or address leaves the app this way. */
export function syncUserIdentityToDynatrace(provider: DynatraceRNMonitoring, user$: Observable<User | null>): void {
  let known: string | null = null;
  observe(() => {
    const id = user$.get()?.globalId || null;
    if (id === known) return;
    known = id;
    provider.identifyUser(id);
  });
}
