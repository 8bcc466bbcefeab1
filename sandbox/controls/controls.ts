/** How the sandbox misbehaves on a path, the next `times` requests or until told otherwise. */
export interface Rule {
  /** A part of the path, or a regular expression between slashes: "/keepalive$/". */
  path: string;
  method?: string;
  times?: number;
  /** Waits before anything else happens. */
  delayMs?: number;
  /** Waits until the rule is released. */
  hold?: boolean;
  /** Drops the connection before the request is carried out. */
  drop?: boolean;
  /** Carries the request out, then breaks off its response: the caller can't tell what happened. */
  dropResponse?: boolean;
  /**
   * Breaks the response off at once, and carries the request out afterwards: `delayMs` later, or when a rule
   * with `hold` is released. What is read in between doesn't show it yet.
   */
  late?: boolean;
  /** Answers this in place of the real answer. */
  status?: number;
  body?: unknown;
  /** Added to the answer, the real one included. */
  headers?: Record<string, string>;
}

interface Entry extends Rule {
  id: number;
  left: number;
  matches: (path: string) => boolean;
  release: () => void;
  released: Promise<void>;
}

export class Controls {
  /** While a test moves the world's clock and then the app's, an answer in between must not tell the later time. */
  keepsTimeBack = false;
  private entries: Entry[] = [];
  private lastId = 0;

  add(rule: Rule): number {
    const matches = pathTest(rule.path);
    this.lastId += 1;
    let release = () => {};
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.entries.push({ ...rule, id: this.lastId, left: rule.times ?? Infinity, matches, release, released });
    return this.lastId;
  }

  /** Ends a rule, or all of them, and lets go what it held. */
  remove(id?: number): void {
    for (const entry of this.entries) if (id === undefined || entry.id === id) entry.release();
    this.entries = this.entries.filter((entry) => id !== undefined && entry.id !== id);
  }

  /** The newest rule for a request; taking it uses up one of its times. */
  take(method: string, path: string): Entry | undefined {
    const found = this.entries.findLast(
      (entry) => entry.left > 0 && (!entry.method || entry.method === method) && entry.matches(path),
    );
    if (found) found.left -= 1;
    return found;
  }

  /** Whether such a request may get its answer only when a rule is released. */
  holds(path: string): boolean {
    return this.entries.some((entry) => entry.hold && entry.matches(path));
  }
}

/** Throws for a broken expression, which would otherwise fail every later request. */
export function pathTest(wanted: string): (path: string) => boolean {
  const pattern = /^\/(.+)\/$/.exec(wanted)?.[1];
  // Only a text with a closing mark of its own, such as "/keepalive$/", is meant as an expression.
  if (!pattern || !/[$^*+?\\[(|]/.test(pattern)) return (path) => path.includes(wanted);
  const expression = new RegExp(pattern);
  return (path) => expression.test(path);
}
