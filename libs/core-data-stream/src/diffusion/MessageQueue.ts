import type { StreamHandler } from '../stream/StreamAdapter';

export interface QueuedMessage {
  handler: StreamHandler;
  path: string;
  value: unknown;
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

  take(count: number): QueuedMessage[] {
    const taken = this.items.slice(this.head, this.head + count) as QueuedMessage[];
    this.items.fill(undefined, this.head, this.head + taken.length);
    this.head += taken.length;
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
