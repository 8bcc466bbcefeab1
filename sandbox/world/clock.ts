import { createHash } from 'node:crypto';

interface Task {
  dueAt: number;
  run: () => void;
}

export interface ClockOptions {
  /** Stands still at the real time of its start until it is advanced. */
  frozen?: boolean;
  seed?: number;
}

export const MINUTE_MS = 60_000;
export const HOUR_MS = 60 * MINUTE_MS;

/** Node fires a timer with a longer delay at once. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

export const isoTime = (ms: number): string => new Date(ms).toISOString();
/** Where a time of whole years, months and days ends, given as an ISO 8601 duration: "P6M". */
export function endOfPeriod(from: number, duration: string): number {
  const [, years, months, days] = /^P(?:(\d+)Y)?(?:(\d+)M)?(?:(\d+)D)?$/.exec(duration) ?? [];
  const end = new Date(from);
  end.setUTCFullYear(end.getUTCFullYear() + Number(years ?? 0), end.getUTCMonth() + Number(months ?? 0));
  return end.getTime() + Number(days ?? 0) * 24 * HOUR_MS;
}

export const httpDate = (ms: number): string => new Date(ms).toUTCString();

export type CalendarPeriod = 'daily' | 'weekly' | 'monthly';

/** How far local time is ahead of UTC. */
function offsetMs(ms: number, timeZone: string): number {
  const format = new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'longOffset' });
  const name = format.formatToParts(ms).find(({ type }) => type === 'timeZoneName')?.value ?? '';
  const [, sign, hours = 0, minutes = 0] = /([+-])(\d+):(\d+)/.exec(name) ?? [];
  return (sign === '-' ? -1 : 1) * (Number(hours) * HOUR_MS + Number(minutes) * MINUTE_MS);
}

/** First and last millisecond of the day, the week from Monday on, or the month around a moment. */
export function calendarPeriod(ms: number, period: CalendarPeriod, timeZone: string) {
  const local = new Date(ms + offsetMs(ms, timeZone));
  const [year, month, day] = [local.getUTCFullYear(), local.getUTCMonth(), local.getUTCDate()];
  const monday = day - ((local.getUTCDay() + 6) % 7);
  const [start, end] = {
    daily: [Date.UTC(year, month, day), Date.UTC(year, month, day + 1)],
    weekly: [Date.UTC(year, month, monday), Date.UTC(year, month, monday + 7)],
    monthly: [Date.UTC(year, month, 1), Date.UTC(year, month + 1, 1)],
  }[period] as [number, number];
  // Clocks change at two in the morning, so midnight has the offset of the hour before it.
  const toUtc = (localMidnight: number) =>
    localMidnight - offsetMs(localMidnight - offsetMs(ms, timeZone) - HOUR_MS, timeZone);
  return { startsAt: toUtc(start), endsAt: toUtc(end) - 1 };
}

/** The world's only source of time and chance. Lint keeps the real ones out of all other rules. */
export class Clock {
  private offsetMs = 0;
  private frozenAt: number | undefined;
  /** By due time; those of one moment in the order they were added. */
  private tasks: Task[] = [];
  private runningTask: Task | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private readonly draws = new Map<string, number>();

  constructor(private readonly options: ClockOptions = {}) {
    this.reset();
  }

  get isFrozen(): boolean {
    return this.frozenAt !== undefined;
  }

  /**
   * Never past a task that has yet to run. Real timers fire late, and a request in that gap would
   * otherwise find a market open after the time at which it closed.
   */
  now(): number {
    return this.runningTask?.dueAt ?? Math.min(this.elapsedTo(), this.tasks[0]?.dueAt ?? Infinity);
  }

  /** How far the step that is being taken reaches beyond `now`. */
  get lagMs(): number {
    return this.elapsedTo() - this.now();
  }

  /**
   * Runs a synchronous task once, when so much of the world's time has passed; on a frozen clock
   * even a delay of 0 waits for `advance`. Returns what cancels it.
   */
  after(delayMs: number, run: () => void): () => void {
    const task = { dueAt: this.now() + duration(delayMs), run };
    this.tasks.splice(this.tasks.findLastIndex(({ dueAt }) => dueAt <= task.dueAt) + 1, 0, task);
    this.setTimer();
    return () => {
      this.tasks = this.tasks.filter((other) => other !== task);
    };
  }

  /**
   * Each task on the way sees its own due time as `now`, so one long step equals many short ones.
   * A task that throws holds up no other: its error is thrown when the step is complete.
   */
  advance(ms: number): void {
    if (this.runningTask) throw new Error('A task cannot advance the clock');
    if (this.frozenAt === undefined) this.offsetMs += duration(ms);
    else this.frozenAt += duration(ms);

    const until = this.elapsedTo();
    const errors: unknown[] = [];
    for (let [task] = this.tasks; task && task.dueAt <= until; [task] = this.tasks) {
      this.runningTask = this.tasks.shift();
      try {
        task.run();
      } catch (error) {
        errors.push(error);
      }
    }
    this.runningTask = undefined;
    this.setTimer();
    if (errors.length > 0) throw errors.length === 1 ? errors[0] : new AggregateError(errors);
  }

  freeze(): void {
    this.frozenAt = this.elapsedTo();
    this.setTimer();
  }

  resume(): void {
    this.offsetMs = this.elapsedTo() - Date.now();
    this.frozenAt = undefined;
    this.setTimer();
  }

  /**
   * The next number, from 0 up to 1, of a named sequence that is the same in every run. Each rule
   * takes a name of its own, so that a draw added elsewhere changes none of its results.
   */
  chance(name: string): number {
    const draw = (this.draws.get(name) ?? 0) + 1;
    this.draws.set(name, draw);
    const hash = createHash('sha256').update(JSON.stringify([this.options.seed ?? 0, name, draw]));
    return hash.digest().readUInt32BE() / 2 ** 32;
  }

  /** Back to the real time, without tasks, and with every sequence at its start. */
  reset(): void {
    this.tasks = [];
    this.draws.clear();
    this.offsetMs = 0;
    this.frozenAt = this.options.frozen ? Date.now() : undefined;
    this.setTimer();
  }

  /** Where time stands once every task that is due has run. */
  private elapsedTo(): number {
    return this.frozenAt ?? Date.now() + this.offsetMs;
  }

  private setTimer(): void {
    clearTimeout(this.timer);
    const [next] = this.tasks;
    if (this.isFrozen || !next) return;
    const catchUp = () => {
      try {
        this.advance(0);
      } catch (error) {
        // One broken rule must not end the developer's sandbox.
        console.error(error);
      }
    };
    this.timer = setTimeout(catchUp, Math.min(Math.max(0, next.dueAt - this.elapsedTo()), LONGEST_TIMER_MS));
  }
}

function duration(ms: number): number {
  if (!Number.isFinite(ms) || ms < 0) throw new RangeError(`Time only moves forward, not by ${ms} ms`);
  return ms;
}
