import type { NetworkDetector } from '../network/NetworkDetector';
import { ConnectionState } from './ConnectionState';
import { StreamNotConnectedError } from './streamErrors';

export interface StreamConnectOptions {
  /** A host, perhaps after a WebSocket scheme, perhaps followed by a path. */
  url: string;
  /** Sent only together. */
  principal?: string;
  credentials?: string;
  autoReconnect?: boolean;
  networkDetector?: NetworkDetector;
  /** 0 or less: no limit. */
  maxReconnectAttempts?: number;
  /** 0 or less: no health check. */
  pingInterval?: number;
  pingTimeout?: number;
}

export type StreamHandler = (topic: string, value: unknown) => void;
export type Unsubscribe = () => void;

export interface StreamSubscription {
  topics: string[];
  handler: StreamHandler;
}

/**
 * The contract of a push connection. Every connect, reconnect and disconnect starts a new
 * connection number; whatever an older one still answers is ignored.
 */
export abstract class StreamAdapter {
  state: ConnectionState = ConnectionState.UNINITIALISED;
  protected connection = 0;
  private readonly listeners = new Set<(state: ConnectionState) => void>();
  private lastOptions: StreamConnectOptions | undefined;
  private reconnecting: Promise<void> | undefined;

  abstract doConnect(options: StreamConnectOptions): Promise<void>;
  abstract doDisconnect(): void;
  abstract subscribe(topics: string | string[], handler: StreamHandler): Promise<Unsubscribe>;
  abstract getSubscriptionsForRestore(): StreamSubscription[];
  abstract clearSubscriptions(): void;

  async connect(options: StreamConnectOptions): Promise<void> {
    this.lastOptions = options;
    this.reconnecting = undefined;
    await this.open(options, ConnectionState.CONNECTING, false);
  }

  /** A second call while a reconnection runs joins it. */
  reconnect(): Promise<void> {
    const options = this.lastOptions;
    if (!options) return Promise.reject(new StreamNotConnectedError('Call connect() before reconnect().'));
    if (this.reconnecting) return this.reconnecting;
    const running = this.open(options, ConnectionState.RECONNECTING, true).finally(() => {
      if (this.reconnecting === running) this.reconnecting = undefined;
    });
    this.reconnecting = running;
    return running;
  }

  disconnect(): void {
    this.connection += 1;
    this.reconnecting = undefined;
    this.doDisconnect();
    this.setState(ConnectionState.DISCONNECTED);
  }

  isConnected(): boolean {
    return this.state === ConnectionState.CONNECTED;
  }

  getConnectionState(): ConnectionState {
    return this.state;
  }

  /** Hears every new state, not the current one. */
  onConnectionChange(handler: (state: ConnectionState) => void): () => void {
    // An own function each time, so that one handler can listen twice.
    const listener = (state: ConnectionState) => handler(state);
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  setState(state: ConnectionState): void {
    if (this.state === state) return;
    this.state = state;
    for (const listener of [...this.listeners]) {
      // A listener may have moved the state on; the others then heard the newer one already.
      if (this.state !== state) return;
      if (!this.listeners.has(listener)) continue;
      try {
        listener(state);
      } catch (error) {
        console.warn('[StreamAdapter] a state listener threw:', error);
      }
    }
  }

  resetState(): void {
    this.connection += 1;
    this.reconnecting = undefined;
    this.lastOptions = undefined;
    this.doDisconnect();
    this.setState(ConnectionState.UNINITIALISED);
  }

  private async open(options: StreamConnectOptions, during: ConnectionState, replace: boolean): Promise<void> {
    this.connection += 1;
    const connection = this.connection;
    this.setState(during);
    this.stillWanted(connection);
    try {
      if (replace) this.doDisconnect();
      await this.doConnect(options);
    } catch (error) {
      if (connection === this.connection) this.connectionFailed(error, replace && options.autoReconnect === true);
      throw error;
    }
    this.stillWanted(connection);
    this.setState(ConnectionState.CONNECTED);
  }

  /** PAUSED while the adapter goes on trying by itself, ERROR when somebody else has to. */
  protected connectionFailed(_error: unknown, triesAgain: boolean): void {
    this.setState(triesAgain ? ConnectionState.PAUSED : ConnectionState.ERROR);
  }

  /** Ends the work for a connection that was given up or replaced meanwhile. */
  protected stillWanted(connection: number): void {
    if (connection !== this.connection) throw new StreamNotConnectedError('The connection was given up.');
  }
}
