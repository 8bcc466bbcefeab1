/*
 * Puts one replaceable adapter behind a stable object, counts subscriptions per topic and
 * republishes the adapter's connection state on a private bus. An adapter must be set before
 * subscribe() or reconnect(), which reject without one. State handlers may come earlier, since
 * they hang on the bus and not on the adapter.
 */
import { z } from 'zod';

import { MessageBus } from '../bus/MessageBus';
import { Topic } from '../bus/Topic';
import { ConnectionState } from './ConnectionState';
import { ReferenceCounter } from './ReferenceCounter';
import type { StreamAdapter, StreamHandler, Unsubscribe } from './StreamAdapter';
import { NoStreamAdapterError } from './streamErrors';

const connectionStateTopic = new Topic({
  name: 'core-data-stream.connectionState',
  sticky: true,
  schema: z.enum(ConnectionState),
});

/** The app-wide entry to one push connection. */
export class StreamManager {
  adapter: StreamAdapter | undefined;
  readonly refCounter = new ReferenceCounter();
  private readonly emitter = new MessageBus();
  private stopListening: (() => void) | undefined;
  /** Counts from before a clear() must not be taken from those made after it. */
  private countingSince = 0;

  constructor(readonly name: string) {
    this.emitter.emit(connectionStateTopic, ConnectionState.UNINITIALISED);
  }

  setAdapter(adapter: StreamAdapter): void {
    // The former adapter must be let go first, or its later changes would still be published as
    // this manager's state.
    this.stopListening?.();
    this.adapter = adapter;
    this.emitter.emit(connectionStateTopic, adapter.getConnectionState());
    this.stopListening = adapter.onConnectionChange((state) => {
      // Cleared before the state goes out, so a handler that subscribes again on DISCONNECTED is
      // counted afresh and not wiped afterwards.
      if (state === ConnectionState.DISCONNECTED) this.clear();
      this.emitter.emit(connectionStateTopic, state);
    });
  }

  clear(): void {
    this.countingSince += 1;
    this.refCounter.clear();
  }

  async subscribe(topics: string | string[], handler: StreamHandler): Promise<Unsubscribe> {
    if (!this.adapter) throw new NoStreamAdapterError(this.name);
    // A copy, so a caller that later changes its list cannot make the decrement differ from the
    // increment.
    const paths = typeof topics === 'string' ? [topics] : [...topics];
    const since = this.countingSince;
    let counted = true;
    const takeBack = () => {
      // Runs at most once per subscription, and only within its own generation: subscribed at 0,
      // cleared to 1, a late unsubscribe leaves the new counts alone.
      if (counted && since === this.countingSince) this.refCounter.decrement(paths);
      counted = false;
    };
    // Counted before the wait, so a pending subscription shows too; a refusal takes it back.
    this.refCounter.increment(paths);
    try {
      const unsubscribe = await this.adapter.subscribe(paths, handler);
      return () => {
        takeBack();
        unsubscribe();
      };
    } catch (error) {
      takeBack();
      throw error;
    }
  }

  getSubscriptionCount(topic: string): number {
    return this.refCounter.get(topic);
  }

  isConnected(): boolean {
    return this.adapter?.isConnected() ?? false;
  }

  getConnectionState(): ConnectionState {
    return this.emitter.last(connectionStateTopic) ?? ConnectionState.UNINITIALISED;
  }

  /** Hands the current state to a new handler at once. */
  onConnectionChange(handler: (state: ConnectionState) => void): () => void {
    return this.emitter.on(connectionStateTopic, handler);
  }

  async reconnect(): Promise<void> {
    if (!this.adapter) throw new NoStreamAdapterError(this.name);
    await this.adapter.reconnect();
  }

  disconnect(): void {
    if (!this.adapter) return;
    this.adapter.disconnect();
    this.clear();
  }
}
