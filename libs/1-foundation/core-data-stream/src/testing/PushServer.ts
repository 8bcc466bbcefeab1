import type { ClientFrame, ServerFrame } from '../diffusion/client/frames';

const DELAY_MS = 20;

/** One end of a line that a test can cut. Both ways keep their order and take a little time. */
class Line {
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: unknown }) => void) | null = null;
  onerror: (() => void) | null = null;
  onclose: ((event: { code: number }) => void) | null = null;
  readonly selected = new Set<string>();
  isOpen = false;
  isOver = false;

  constructor(
    private readonly server: PushServer,
    readonly url: string,
  ) {
    setTimeout(() => {
      if (server.mode === 'down') this.cut(1006);
      else server.carry(() => !this.isOver && this.onopen?.());
    }, DELAY_MS);
  }

  send(data: string): void {
    this.server.carry(() => this.server.receive(this, JSON.parse(data) as ClientFrame));
  }

  close(): void {
    this.isOver = true;
  }

  tell(frame: ServerFrame | string): void {
    this.server.carry(() => {
      if (!this.isOver) this.onmessage?.({ data: typeof frame === 'string' ? frame : JSON.stringify(frame) });
    });
  }

  cut(code: number): void {
    if (this.isOver) return;
    this.isOver = true;
    this.onclose?.({ code });
  }
}

/** The push service as the client sees it, for tests. Notes down whatever a client should not do. */
export class PushServer {
  /** Down refuses new lines; in either state what is under way waits, in order, as on a real line. */
  private state: 'up' | 'down' | 'stalled' = 'up';
  private held: (() => void)[] = [];
  readonly lines: Line[] = [];
  readonly faults: string[] = [];
  readonly received: ClientFrame[] = [];
  readonly refused = new Set<string>();
  private readonly last = new Map<string, unknown>();

  /** Stands in for the platform's sockets until the returned function is called. */
  install(): () => void {
    const platform = globalThis.WebSocket;
    const open = (url: string) => {
      const line = new Line(this, url);
      this.lines.push(line);
      return line;
    };
    globalThis.WebSocket = function WebSocket(url: string) {
      return open(url);
    } as unknown as typeof globalThis.WebSocket;
    return () => {
      globalThis.WebSocket = platform;
    };
  }

  get mode() {
    return this.state;
  }

  set mode(mode: 'up' | 'down' | 'stalled') {
    this.state = mode;
    if (mode !== 'up') return;
    for (const work of this.held.splice(0)) work();
  }

  /** Brings something to the other end. */
  carry(work: () => void): void {
    setTimeout(() => {
      if (this.state === 'up') work();
      else this.held.push(work);
    }, DELAY_MS);
  }

  get open(): Line[] {
    return this.lines.filter((line) => line.isOpen && !line.isOver);
  }

  push(topic: string, value: unknown): void {
    this.last.set(topic, value);
    for (const line of this.open) if (line.selected.has(topic)) line.tell({ type: 'value', topic, value });
  }

  /** Sends a frame as it stands, whoever selected what. */
  tellAll(frame: ServerFrame | string): void {
    for (const line of this.open) line.tell(frame);
  }

  cut(code = 1006): void {
    for (const line of this.lines) line.cut(code);
  }

  receive(line: Line, frame: ClientFrame): void {
    if (line.isOver) return;
    this.received.push(frame);
    if (frame.type === 'open') {
      line.isOpen = true;
      return line.tell({ type: 'opened' });
    }
    if (frame.type === 'select') {
      if (this.refused.has(frame.topic)) return line.tell({ type: 'failed', id: frame.id, reason: 'no such topic' });
      if (line.selected.has(frame.topic)) this.faults.push(`${frame.topic} selected twice`);
      line.selected.add(frame.topic);
    }
    if (frame.type === 'unsubscribe') {
      for (const topic of frame.topics) {
        if (!line.selected.delete(topic) && !this.refused.has(topic)) this.faults.push(`${topic} was not selected`);
      }
    }
    line.tell({ type: 'done', id: frame.id });
    if (frame.type === 'select' && this.last.has(frame.topic)) {
      line.tell({ type: 'value', topic: frame.topic, value: this.last.get(frame.topic) });
    }
  }
}
