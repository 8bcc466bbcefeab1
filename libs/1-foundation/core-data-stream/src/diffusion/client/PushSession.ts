export type SessionEvent = 'disconnect' | 'close' | 'reconnect';

export interface SessionOptions {
  host: string;
  /** Empty, or beginning with a slash. */
  path: string;
  secure: true;
  /** The session never comes back by itself: the adapter opens a new one. */
  reconnect: false;
  principal?: string;
  /** UTF-8 */
  credentials?: Uint8Array;
}

/** Values of some selected topics. A new stream first gets the last value that is known of each. */
export interface ValueStream {
  on(event: 'value', listener: (path: string, value: unknown) => void): void;
  close(): void;
}

export interface PushSession {
  on(event: SessionEvent, listener: () => void): void;
  off(event: SessionEvent, listener: () => void): void;
  close(): void;
  ping(): Promise<void>;
  addValueStream(selectors: readonly string[]): ValueStream;
  select(selector: string): Promise<void>;
  unsubscribe(selectors: readonly string[]): Promise<void>;
}

export type OpenSession = (options: SessionOptions) => Promise<PushSession>;

export class PushSessionClosedError extends Error {
  override name = 'PushSessionClosedError';

  constructor() {
    super('The push session is closed.');
  }
}

/** The server answered, and the answer was no. */
export class PushRefusedError extends Error {
  override name = 'PushRefusedError';
}
