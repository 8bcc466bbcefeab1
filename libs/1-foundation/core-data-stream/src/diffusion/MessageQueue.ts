import type { StreamHandler } from '../stream/StreamAdapter';

interface QueuedMessage {
  handler: StreamHandler;
  path: string;
  value: unknown;
  subscription?: { readonly ended: boolean };
}

/** First in, first out. Taking from the front of a long array would move all the rest each frame. */
export class MessageQueue {
  private items: (QueuedMessage | undefined)[] = [];
  private head = 0;

  get length(): number {
    return this.items.length - this.head;
  }

  push(message: QueuedMessage): void {
    this.items.push(message);
  }

  /**
   * Messages of ended subscriptions are dropped and don't count. Otherwise a list that scrolls through
   * a burst spends every frame on rows that are gone, and those on screen get no price at all.
   */
  take(count: number): QueuedMessage[] {
    const taken: QueuedMessage[] = [];
    for (; taken.length < count && this.head < this.items.length; this.head += 1) {
      const message = this.items[this.head];
      this.items[this.head] = undefined;
      if (message && !message.subscription?.ended) taken.push(message);
    }
    if (this.head > 1024 && this.head * 2 > this.items.length) {
      this.items = this.items.slice(this.head);
      this.head = 0;
    }
    if (this.head === this.items.length) this.clear();
    return taken;
  }

  clear(): void {
    this.items = [];
    this.head = 0;
  }
}
