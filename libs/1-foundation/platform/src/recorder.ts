import { platformNow } from './platformClock';

/**
 * Stands in for the SDKs of outside vendors: analytics, monitoring, attribution, push, session
 * replay. What the app would have told them is kept in memory and handed to a sink, if there is
 * one. On the sandbox build the sink posts it to the sandbox operator, where tests read it.
 */
interface RecorderEntry {
  channel: string;
  name: string;
  data?: unknown;
  at: number;
}

type Sink = (entries: RecorderEntry[]) => void | Promise<void>;

const MOST_KEPT = 500;
const FLUSH_AFTER_MS = 250;

export function createRecorder() {
  const kept: RecorderEntry[] = [];
  let waiting: RecorderEntry[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  let sink: Sink | undefined;

  function flush() {
    if (timer) clearTimeout(timer);
    timer = undefined;
    if (!sink || waiting.length === 0) return;
    const entries = waiting;
    waiting = [];
    // A sink that is away loses its entries: telemetry never delays or fails the player's action.
    try {
      void Promise.resolve(sink(entries)).catch(() => {});
    } catch {
      // As above.
    }
  }

  return {
    record(channel: string, name: string, data?: unknown): void {
      const entry: RecorderEntry = { channel, name, data, at: platformNow() };
      kept.push(entry);
      if (kept.length > MOST_KEPT) kept.shift();
      if (!sink) return;
      waiting.push(entry);
      timer ??= setTimeout(flush, FLUSH_AFTER_MS);
    },
    entries: (channel?: string): RecorderEntry[] =>
      kept.filter((entry) => channel === undefined || entry.channel === channel),
    clear(): void {
      kept.length = 0;
      waiting = [];
    },
    setSink(next: Sink | undefined): void {
      sink = next;
    },
    flush,
  };
}

export const recorder = createRecorder();
