/** As much of a socket as the push side needs; a test hands in its own. */
export interface PushSocket {
  send(data: string): void;
  close(code?: number, reason?: string): void;
  terminate(): void;
  on(event: 'message', listener: (data: unknown) => void): unknown;
  on(event: 'close', listener: () => void): unknown;
}

interface Session {
  id: number;
  path: string;
  socket: PushSocket;
  opened: boolean;
  principal?: string;
  /** Selectors as they came, with their question marks. */
  selections: Set<string>;
  /** How often each selector was asked for: a second time is a fault of the app. */
  asked: Map<string, number>;
  answersPings: boolean;
}

export interface HubOptions {
  /** A reason to refuse the session, or nothing. Sessions without a player carry no principal. */
  refuse?: (path: string, principal?: string, credentials?: string) => string | undefined;
  /** A reason to refuse a selection, or nothing. */
  refuseTopic?: (topic: string, principal?: string) => string | undefined;
  /** What a topic holds before anything was pushed to it. */
  firstValue?: (topic: string) => unknown;
  /** A session is about to get a topic's last value. */
  beforeSelect?: (topic: string) => void;
}

type Frame = Record<string, unknown>;

const pathOf = (selector: string) => selector.replace(/^\?/, '');

/** Topics, their last values and who selected them. */
export class PushHub {
  answersPings = true;
  private readonly sessions = new Map<number, Session>();
  private readonly values = new Map<string, unknown>();
  private lastId = 0;

  constructor(private readonly options: HubOptions = {}) {}

  accept(socket: PushSocket, path: string): void {
    this.lastId += 1;
    const session: Session = {
      id: this.lastId,
      path,
      socket,
      opened: false,
      selections: new Set(),
      asked: new Map(),
      answersPings: true,
    };
    this.sessions.set(session.id, session);
    socket.on('close', () => this.sessions.delete(session.id));
    socket.on('message', (data) => {
      const frame = read(data);
      if (frame) this.receive(session, frame);
    });
  }

  /** Returns how many sessions were told. */
  publish(topic: string, value: unknown): number {
    const path = pathOf(topic);
    this.values.set(path, value);
    const told = [...this.sessions.values()].filter((session) => isFollowing(session, path));
    for (const session of told) send(session, { type: 'value', topic: path, value });
    return told.length;
  }

  /** Whoever selects the topic from now on is told nothing of its last value. */
  forget(topic: string): void {
    this.values.delete(pathOf(topic));
  }

  /** Tells the present first value of every selected topic that matches, after the world changed. */
  refresh(matches: (topic: string) => boolean): void {
    const topics = new Set(this.selectedTopics());
    for (const topic of topics) {
      if (!matches(topic)) continue;
      const value = this.options.firstValue?.(topic);
      if (value !== undefined) this.publish(topic, value);
    }
    for (const topic of [...this.values.keys()]) if (matches(topic) && !topics.has(topic)) this.values.delete(topic);
  }

  selectedTopics(): string[] {
    return [...new Set([...this.sessions.values()].flatMap(({ selections }) => [...selections].map(pathOf)))];
  }

  list() {
    return [...this.sessions.values()]
      .filter(({ opened }) => opened)
      .map(({ id, path, principal, selections, asked }) => ({
        id,
        path,
        principal,
        selections: [...selections],
        asked: Object.fromEntries(asked),
      }));
  }

  /** Ends one session, or all. With `drop` the line is cut without a word. */
  close({ id, drop = false }: { id?: number; drop?: boolean } = {}): number {
    const chosen = [...this.sessions.values()].filter((session) => id === undefined || session.id === id);
    for (const { socket } of chosen) {
      if (drop) socket.terminate();
      else socket.close(1000);
    }
    return chosen.length;
  }

  setPings(answered: boolean, id?: number): void {
    if (id === undefined) this.answersPings = answered;
    for (const session of this.sessions.values()) {
      if (id === undefined || session.id === id) session.answersPings = answered;
    }
  }

  reset(): void {
    this.values.clear();
    this.setPings(true);
  }

  private receive(session: Session, frame: Frame): void {
    if (frame.type === 'open') return this.open(session, frame);
    if (!session.opened) return;
    const done = () => send(session, { type: 'done', id: frame.id });
    if (frame.type === 'ping') {
      if (this.answersPings && session.answersPings) done();
    } else if (frame.type === 'select' && typeof frame.topic === 'string') {
      const reason = this.options.refuseTopic?.(pathOf(frame.topic), session.principal);
      if (reason) return send(session, { type: 'failed', id: frame.id, reason });
      this.options.beforeSelect?.(pathOf(frame.topic));
      session.asked.set(frame.topic, (session.asked.get(frame.topic) ?? 0) + 1);
      session.selections.add(frame.topic);
      done();
      this.tellLast(session, pathOf(frame.topic));
    } else if (frame.type === 'unsubscribe' && Array.isArray(frame.topics)) {
      for (const topic of frame.topics as string[]) {
        session.selections.delete(topic);
        session.asked.delete(topic);
      }
      done();
    }
  }

  private open(session: Session, { principal, credentials }: Frame): void {
    session.principal = typeof principal === 'string' ? principal : undefined;
    const token = typeof credentials === 'string' ? Buffer.from(credentials, 'base64').toString('utf8') : undefined;
    const reason = this.options.refuse?.(session.path, session.principal, token);
    if (reason) {
      send(session, { type: 'refused', reason });
      session.socket.close(4401, reason);
      return;
    }
    session.opened = true;
    send(session, { type: 'opened' });
  }

  private tellLast(session: Session, topic: string): void {
    if (!this.values.has(topic)) {
      const first = this.options.firstValue?.(topic);
      if (first === undefined) return;
      this.values.set(topic, first);
    }
    send(session, { type: 'value', topic, value: this.values.get(topic) });
  }
}

const isFollowing = ({ selections }: Session, path: string) => selections.has(path) || selections.has(`?${path}`);

const send = ({ socket }: Session, frame: Frame) => socket.send(JSON.stringify(frame));

function read(data: unknown): Frame | undefined {
  try {
    const frame: unknown = JSON.parse(String(data));
    return typeof frame === 'object' && frame !== null ? (frame as Frame) : undefined;
  } catch {
    return undefined;
  }
}
