/** The state of an adapter and of the manager that wraps it. */
export const ConnectionState = {
  UNINITIALISED: 'uninitialised',
  CONNECTING: 'connecting',
  CONNECTED: 'connected',
  DISCONNECTED: 'disconnected',
  RECONNECTING: 'reconnecting',
  PAUSED: 'paused',
  ERROR: 'error',
} as const;

export type ConnectionState = (typeof ConnectionState)[keyof typeof ConnectionState];
