import { getRuntimeEnv } from '@varantis/core-buildtime-config';

interface DebugGlobals {
  localStorage?: { getItem(key: string): string | null };
  __DEBUG_ANALYTICS__?: unknown;
}

let isOn: boolean | undefined;

function decide(): boolean {
  try {
    if (getRuntimeEnv() === 'prod') return false;
    const { localStorage, __DEBUG_ANALYTICS__ } = globalThis as DebugGlobals;
    return localStorage ? localStorage.getItem('DEBUG_ANALYTICS') === 'true' : Boolean(__DEBUG_ANALYTICS__);
  } catch {
    return false;
  }
}

/** For developers only, and never in production. Ids of players stay out of it all the same. */
export function debugLog(...values: unknown[]): void {
  isOn ??= decide();
  if (isOn) console.info('[analytics]', ...values);
}

export function resetDebugState(): void {
  isOn = undefined;
}
