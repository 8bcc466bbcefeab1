import type { ValueStream } from './PushSession';

type Listener = (path: string, value: unknown) => void;

interface Stream {
  paths: string[];
  listeners: Listener[];
}

/** A selector is the path itself, or the path after a question mark; values arrive under the path. */
const pathOf = (selector: string): string => (selector.startsWith('?') ? selector.slice(1) : selector);

/**
 * Hands each value to the streams of its topic alone, so that a subscriber costs the same however
 * many other topics there are. Keeps the last value of a selected topic: a second subscriber causes
 * no new selection and would otherwise stay blank until the next push.
 */
export class TopicValues {
  private readonly streams = new Map<string, Set<Stream>>();
  private readonly selected = new Map<string, { selectors: Set<string>; last?: { value: unknown } }>();

  select(selector: string): void {
    const path = pathOf(selector);
    const topic = this.selected.get(path) ?? { selectors: new Set<string>() };
    topic.selectors.add(selector);
    this.selected.set(path, topic);
  }

  unselect(selector: string): void {
    const path = pathOf(selector);
    const topic = this.selected.get(path);
    topic?.selectors.delete(selector);
    if (topic?.selectors.size === 0) this.selected.delete(path);
  }

  receive(path: string, value: unknown): void {
    const topic = this.selected.get(path);
    // Still under way when the topic was given back.
    if (!topic) return;
    topic.last = { value };
    for (const stream of [...(this.streams.get(path) ?? [])]) {
      for (const listener of stream.listeners) listener(path, value);
    }
  }

  addStream(selectors: readonly string[]): ValueStream {
    const stream: Stream = { paths: [...new Set(selectors.map(pathOf))], listeners: [] };
    for (const path of stream.paths) this.streams.set(path, (this.streams.get(path) ?? new Set()).add(stream));
    return {
      on: (_event, listener) => {
        stream.listeners.push(listener);
        for (const path of stream.paths) {
          const last = this.selected.get(path)?.last;
          if (last) listener(path, last.value);
        }
      },
      close: () => {
        stream.listeners = [];
        for (const path of stream.paths) {
          const streams = this.streams.get(path);
          streams?.delete(stream);
          if (streams?.size === 0) this.streams.delete(path);
        }
      },
    };
  }

  clear(): void {
    this.streams.clear();
    this.selected.clear();
  }
}
