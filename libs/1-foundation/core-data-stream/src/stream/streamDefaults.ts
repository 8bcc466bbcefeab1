/** The one place of every stream's timings. */
export const DEFAULT_PING_INTERVAL_MS = 10_000;
export const DEFAULT_PING_TIMEOUT_MS = 5_000;
export const DEFAULT_MAX_RECONNECT_ATTEMPTS = 10;
export const RECONNECT_BASE_DELAY_MS = 1_000;
export const RECONNECT_MAX_DELAY_MS = 30_000;
export const RECONNECT_JITTER_MS = 1_000;
/** How long the push server may take to answer a new session. */
export const SESSION_OPEN_TIMEOUT_MS = 10_000;
export const MOCK_CONNECT_DELAY_MS = 50;
