/*
 * Imitates a push connection in memory, with a map from each topic to its handlers. The base class
 * runs the states and calls doConnect() and doDisconnect(); simulateMessage() then plays the
 * server. Disconnecting empties the map, and so does a reconnect, so the subscriptions to restore
 * have to be read before either.
 */
import { MOCK_CONNECT_DELAY_MS } from './streamDefaults';
import {
  StreamAdapter,
  type StreamConnectOptions,
  type StreamHandler,
  type StreamSubscription,
  type Unsubscribe,
} from './StreamAdapter';

/** For development without a push server: messages are simulated by hand. */
export class MockAdapter extends StreamAdapter {
  private readonly handlers = new Map<string, Set<StreamHandler>>();

  async doConnect({
    principal: _principal,
    credentials: _credentials,
    ...options
  }: StreamConnectOptions): Promise<void> {
    // The credentials are the player's session token: they never reach a log.
    console.debug('[MockAdapter] connect', options);
    await new Promise<void>((resolve) => setTimeout(resolve, MOCK_CONNECT_DELAY_MS));
  }

  doDisconnect(): void {
    console.debug('[MockAdapter] disconnect');
    this.clearSubscriptions();
  }

  async subscribe(topics: string | string[], handler: StreamHandler): Promise<Unsubscribe> {
    // Copied, so that a caller who later changes the array does not change what the returned
    // function releases.
    const paths = typeof topics === 'string' ? [topics] : [...topics];
    console.debug('[MockAdapter] subscribe', paths);
    for (const path of paths) this.handlers.set(path, (this.handlers.get(path) ?? new Set()).add(handler));
    return () => {
      console.debug('[MockAdapter] unsubscribe', paths);
      for (const path of paths) {
        const handlers = this.handlers.get(path);
        handlers?.delete(handler);
        if (handlers?.size === 0) this.handlers.delete(path);
      }
    };
  }

  getSubscriptionsForRestore(): StreamSubscription[] {
    // One entry for each pair of topic and handler: a handler subscribed to "a" and "b" comes back
    // as two subscriptions.
    return [...this.handlers].flatMap(([topic, handlers]) =>
      [...handlers].map((handler) => ({ topics: [topic], handler })),
    );
  }

  clearSubscriptions(): void {
    this.handlers.clear();
  }

  override resetState(): void {
    super.resetState();
    this.clearSubscriptions();
  }

  /** Delivers at once, without the pacing by frames. */
  simulateMessage(topic: string, value: unknown): void {
    console.debug('[MockAdapter] simulateMessage', topic);
    // Runs over a copy, so a handler that subscribes or unsubscribes during delivery does not
    // alter the current round.
    for (const handler of [...(this.handlers.get(topic) ?? [])]) handler(topic, value);
  }
}
