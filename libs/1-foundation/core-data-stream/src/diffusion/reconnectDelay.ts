import { retryPause } from '@varantis/platform';
import { RECONNECT_BASE_DELAY_MS, RECONNECT_JITTER_MS, RECONNECT_MAX_DELAY_MS } from '../stream/streamDefaults';

/** The wait after so many failures in a row. Jitter keeps all phones from coming back at once. */
export const reconnectDelay = (failures: number): number =>
  retryPause(failures - 1, RECONNECT_BASE_DELAY_MS, RECONNECT_MAX_DELAY_MS) + Math.random() * RECONNECT_JITTER_MS;
