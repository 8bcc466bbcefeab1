import { RECONNECT_BASE_DELAY_MS, RECONNECT_JITTER_MS, RECONNECT_MAX_DELAY_MS } from '../stream/streamDefaults';

/** The wait after so many failures in a row. Jitter keeps all phones from coming back at once. */
export function reconnectDelay(failures: number): number {
  const delay = RECONNECT_BASE_DELAY_MS * 2 ** (failures - 1);
  return Math.min(delay, RECONNECT_MAX_DELAY_MS) + Math.random() * RECONNECT_JITTER_MS;
}
