/*
 * Matches requests with answers over one socket: a request waits under its number until receive()
 * gets a frame that settles it. Value frames go to TopicValues instead, which hands them to the
 * streams. Both close() and lost() finish the session through end(), but only lost() tells the
 * listeners.
 */
import type { ClientFrame, ServerFrame } from './frames';
import {
  PushRefusedError,
  PushSessionClosedError,
  type PushSession,
  type SessionEvent,
  type ValueStream,
} from './PushSession';
import { TopicValues } from './TopicValues';

type Request =
  | { type: 'ping' }
  | { type: 'select'; topic: string }
  | { type: 'unsubscribe'; topics: readonly string[] };

interface Waiting {
  resolve: () => void;
  reject: (error: Error) => void;
}

/** An open session over one socket. Once closed it stays closed and tells nobody anything more. */
export class SocketSession implements PushSession {
  private readonly listeners: Record<SessionEvent, Set<() => void>> = {
    disconnect: new Set(),
    close: new Set(),
    reconnect: new Set(),
  };
  private readonly waiting = new Map<number, Waiting>();
  private readonly values = new TopicValues();
  private lastId = 0;
  private open = true;

  constructor(private readonly socket: { send(data: string): void; close(): void }) {}

  on(event: SessionEvent, listener: () => void): void {
    this.listeners[event].add(listener);
  }

  off(event: SessionEvent, listener: () => void): void {
    this.listeners[event].delete(listener);
  }

  close(): void {
    if (!this.open) return;
    // Ended before the socket closes, so that the close event then finds the session closed and
    // lost() tells nobody.
    this.end();
    this.socket.close();
  }

  ping(): Promise<void> {
    return this.request({ type: 'ping' });
  }

  select(topic: string): Promise<void> {
    // Noted before the request goes out, since TopicValues drops a value whose topic it doesn't
    // know as selected.
    this.values.select(topic);
    return this.request({ type: 'select', topic });
  }

  unsubscribe(topics: readonly string[]): Promise<void> {
    for (const topic of topics) this.values.unselect(topic);
    return this.request({ type: 'unsubscribe', topics });
  }

  addValueStream(selectors: readonly string[]): ValueStream {
    return this.values.addStream(selectors);
  }

  receive(frame: ServerFrame): void {
    if (!this.open) return;
    if (frame.type === 'value') {
      this.values.receive(frame.topic, frame.value);
    } else if (frame.type === 'done' || frame.type === 'failed') {
      const waiting = this.waiting.get(frame.id);
      // Removed with the first answer, so a second one with the same number finds nobody and does
      // nothing.
      this.waiting.delete(frame.id);
      if (frame.type === 'done') waiting?.resolve();
      else waiting?.reject(new PushRefusedError(frame.reason));
    }
  }

  /** The socket is gone: "close" when the server ended it in order, else "disconnect". */
  lost(event: 'disconnect' | 'close'): void {
    if (!this.open) return;
    this.end();
    // Goes through a copy, so listeners that come or go meanwhile don't change who is told.
    for (const listener of [...this.listeners[event]]) listener();
  }

  private end(): void {
    // Closed before the rejections, so a caller that tries again in response is turned away by
    // request() and never reaches the socket.
    this.open = false;
    this.values.clear();
    const waiting = [...this.waiting.values()];
    this.waiting.clear();
    for (const { reject } of waiting) reject(new PushSessionClosedError());
  }

  private request(request: Request): Promise<void> {
    if (!this.open) return Promise.reject(new PushSessionClosedError());
    // Numbers start at 1 and aren't used twice in a session, so answers may come in any order.
    this.lastId += 1;
    const id = this.lastId;
    return new Promise((resolve, reject) => {
      this.waiting.set(id, { resolve, reject });
      this.socket.send(JSON.stringify({ ...request, id } satisfies ClientFrame));
    });
  }
}
