import { jurisdictionScope, platformNow, playerScope, steadyNow } from '@varantis/platform';
import { observable } from '@varantis/state';
import { createPersistentStorage, readStoredRecord } from '@varantis/storage';
import { z, type ZodType } from 'zod';
import { isUnanswered } from '../errors/isUnanswered';
import { RequestFailedError } from '../errors/RequestFailedError';

/** The pauses between two looks at the record; the last one repeats. */
const LOOK_AGAIN_MS = [1000, 2000, 3000, 5000];
/** Once the service has had its time and its record still can't be read. */
const LOOK_RARELY_MS = 15_000;

export interface OutcomeRules<Request, Result> {
  /** Names this kind of request on the device: "cash-out". */
  name: string;
  /** What is kept of a request until its outcome is known, also over a restart: all that `readRecord` needs. */
  request: ZodType<Request>;
  /** Whose request it is: player and state. Undefined while nobody is logged in. */
  owner: () => string | undefined;
  /** So long after it was sent, the service may still be at work on a request. After that its record is the last word. */
  mayTakeMs: number;
  /**
   * What the service's own record says now: carried out, refused, or undefined while it shows neither. Fails when
   * the record can't be read.
   */
  readRecord: (request: Request) => Promise<{ done: Result } | { refused: unknown } | undefined>;
  /** For a request whose caller is gone: the sheet was closed, or the app restarted. */
  onLateOutcome?: (outcome: Outcome<Request, Result>) => void;
  /**
   * For a wish that does no harm when it is sent twice, such as a limit or a break. A newer one then takes the place
   * of one that is still open, where money has to wait for it. Two presses of the same wish are one all the same.
   */
  mayRepeat?: (wish: Request) => boolean;
  /**
   * For a record that tells a request by its looks alone, which may have changed since: a tab that went on with another
   * one's request stops as soon as that other tab has its outcome.
   */
  isToldByOneTab?: boolean;
}

export type Outcome<Request, Result> =
  | { state: 'done'; request: Request; result: Result }
  /** Nothing has happened, and nothing will. `error` is what the service said, or why nothing was sent. */
  | { state: 'failed'; request: Request; error: unknown }
  /**
   * There is nobody to tell: the player has left, and `resume` goes on once they are back, or a newer wish has taken
   * this one's place, or another tab has told them.
   */
  | { state: 'left'; request: Request };

/**
 * Sends the request. A call that waits for the player in between, such as on a payment's page, says by `beginAnew` that
 * the service has its full time again; one that sends several requests stops once `isWanted` is false.
 */
export type OutcomeCall<Result> = (beginAnew: () => Promise<unknown>, isWanted: () => boolean) => Promise<Result>;

/** `findingOut`: no answer came. `overdue`: nor can the record be read, though it should show it by now. */
interface OpenRequest<Request> {
  state: 'sending' | 'findingOut' | 'overdue';
  request: Request;
}

/** One request from its press to its outcome. */
interface Run<Settled> {
  outcome: Promise<Settled>;
}

interface Kept {
  request?: unknown;
  sentAt: number;
}

const KeptSchema: ZodType<Record<string, Kept>> = z.record(
  z.string(),
  z.object({ request: z.unknown().optional(), sentAt: z.number() }),
);

const storage = createPersistentStorage('open_request_');

/** Whether the player is still logged in, and in the same state: another one's records know nothing of the request. */
function markOwner(): () => boolean {
  const player = playerScope.mark();
  const jurisdiction = jurisdictionScope.mark();
  return () => playerScope.isCurrent(player) && jurisdictionScope.isCurrent(jurisdiction);
}

/**
 * Requests that move money or change a status, of which exactly one thing must be told: what became of them. A lost
 * or late answer proves nothing, so the service's record decides, and it is read until it does. Meanwhile there is
 * no second request under the same key, also after a restart, but for a wish that `mayRepeat`.
 */
export function createOutcomes<Request, Result>(rules: OutcomeRules<Request, Result>) {
  type Settled = Outcome<Request, Result>;
  const open$ = observable<Record<string, OpenRequest<Request>>>({});
  const running = new Map<string, Run<Settled>>();
  /** A change of the kept requests waits for the one before it, or one of two would be lost. */
  let lastWrite: Promise<unknown> = Promise.resolve();

  const show = (key: string, state: OpenRequest<Request>['state'], request: Request) =>
    // A generic record is more than the store's types can follow.
    open$.assign({ [key]: { state, request } } as never);

  const storageKey = (owner: string) => `${rules.name}.${owner}`;
  const readKept = (owner: string) =>
    readStoredRecord<Record<string, Kept>>(storage, storageKey(owner), (value) => KeptSchema.parse(value), {});

  function write(owner: string, edit: (kept: Record<string, Kept>) => Record<string, Kept>): Promise<unknown> {
    lastWrite = lastWrite.then(async () => {
      const all = edit(await readKept(owner));
      if (Object.keys(all).length === 0) await storage.remove(storageKey(owner));
      else await storage.set(storageKey(owner), JSON.stringify(all));
      // What the device can't keep is no reason to refuse a request.
    }, undefined);
    lastWrite = lastWrite.catch(() => undefined);
    return lastWrite;
  }

  const change = (owner: string, key: string, kept: Kept | undefined): Promise<unknown> =>
    write(owner, ({ [key]: _before, ...others }) => (kept ? { ...others, [key]: kept } : others));

  async function findOut(
    key: string,
    request: Request,
    sentAt: number,
    lost: unknown,
    isWanted: () => boolean,
    readLatest?: () => Promise<Request | undefined>,
  ): Promise<Settled> {
    const lastWordAt = sentAt + rules.mayTakeMs;
    for (let looks = 0; ; looks += 1) {
      const askedAt = steadyNow();
      const latest = readLatest ? await readLatest() : request;
      if (latest === undefined) return { state: 'left', request };
      const record = await rules.readRecord(latest).then(
        (found) => ({ found }),
        () => undefined,
      );
      // Only what was asked for after that time is the last word. After a restart, it is the record's answer that
      // tells the app the platform's time: the device's may be hours ahead.
      const isLastWord = platformNow() - (steadyNow() - askedAt) >= lastWordAt;
      if (!isWanted()) return { state: 'left', request };
      const found = record?.found;
      if (found && 'done' in found) return { state: 'done', request, result: found.done };
      if (found) return { state: 'failed', request, error: found.refused };
      if (record && isLastWord) return { state: 'failed', request, error: lost };
      show(key, isLastWord ? 'overdue' : 'findingOut', request);
      const pause = isLastWord ? LOOK_RARELY_MS : LOOK_AGAIN_MS[Math.min(looks, LOOK_AGAIN_MS.length - 1)]!;
      await new Promise((resolve) => setTimeout(resolve, pause));
      if (!isWanted()) return { state: 'left', request };
    }
  }

  function run(key: string, owner: string, work: (isWanted: () => boolean) => Promise<Settled>): Promise<Settled> {
    const isSameOwner = markOwner();
    const isWanted = () => isSameOwner() && running.get(key) === own;
    const own: Run<Settled> = {
      outcome: Promise.resolve()
        .then(() => work(isWanted))
        .then((outcome) => {
          if (!isWanted()) return { ...outcome, state: 'left' } as Settled;
          running.delete(key);
          open$[key]!.delete();
          // What the device keeps by now is the other tab's.
          if (outcome.state === 'left') return outcome;
          return change(owner, key, undefined).then(() => outcome);
        }),
    };
    running.set(key, own);
    return own.outcome;
  }

  /** Goes on with what an earlier visit left open. Call it where the player would begin such a request. */
  async function resume(): Promise<void> {
    const owner = rules.owner();
    if (owner === undefined) return;
    const isSameOwner = markOwner();
    let kept: Record<string, Kept>;
    let written: Promise<unknown>;
    do {
      written = lastWrite;
      await written;
      kept = await readKept(owner);
      // What has ended meanwhile would be followed, and told, once more.
    } while (written !== lastWrite);
    if (!isSameOwner()) return;
    for (const [key, { request: stored, sentAt }] of Object.entries(kept)) {
      if (running.has(key)) continue;
      const parsed = rules.request.safeParse(stored);
      if (!parsed.success) {
        void change(owner, key, undefined);
        continue;
      }
      show(key, 'findingOut', parsed.data);
      const readLatest = async () => rules.request.safeParse((await readKept(owner))[key]?.request).data;
      void run(key, owner, (isWanted) =>
        findOut(
          key,
          parsed.data,
          sentAt,
          new RequestFailedError(),
          isWanted,
          rules.isToldByOneTab ? readLatest : undefined,
        ),
      ).then((outcome) => outcome.state !== 'left' && rules.onLateOutcome?.(outcome));
    }
  }

  /** Whether a newer wish may take the place of the open one: not while the very same is on its way. */
  const isReplaceable = (key: string, wish: Request): boolean => {
    const open = open$[key]!.peek() as OpenRequest<Request> | undefined;
    const isSame = JSON.stringify(open?.request) === JSON.stringify(wish);
    return Boolean(rules.mayRepeat?.(wish)) && !(isSame && open?.state === 'sending');
  };

  const scoped = {
    name: `outcomes: ${rules.name}`,
    reset: () => {
      running.clear();
      open$.set({});
    },
  };
  playerScope.register(scoped);
  jurisdictionScope.register(scoped);

  return {
    /** By key, what has no outcome yet. Its page says that the app is finding out, and holds back what may not repeat. */
    open$,
    resume,

    /** For what is learnt after a request was sent, and needed to find out about it after a restart. */
    async amendKept(amend: (request: Request) => Request): Promise<void> {
      const owner = rules.owner();
      if (owner === undefined) return;
      await write(owner, (all) =>
        Object.fromEntries(
          Object.entries(all).map(([key, kept]) => {
            const { success, data } = rules.request.safeParse(kept.request);
            return [key, success ? { ...kept, request: amend(data) } : kept];
          }),
        ),
      );
    },

    /**
     * Sends a request and tells what became of it, however long that takes. `key` names what there can only be one
     * of at a time, such as the bet that is cashed out. While one is open that this one can't replace, its outcome answers
     * this call too: compare `outcome.request` where another wish could have been pressed.
     */
    async send(key: string, request: Request, call: OutcomeCall<Result>): Promise<Settled> {
      const owner = rules.owner();
      if (owner === undefined) return { state: 'failed', request, error: new Error('Nobody is logged in') };
      const isSameOwner = markOwner();
      if (!running.has(key)) await resume();
      if (!isSameOwner()) return { state: 'left', request };
      const earlier = running.get(key);
      if (earlier && !isReplaceable(key, request)) return earlier.outcome;
      show(key, 'sending', request);
      return run(key, owner, async (isWanted) => {
        let sentAt = 0;
        const begin = () => {
          sentAt = platformNow();
          return change(owner, key, { request, sentAt });
        };
        await begin();
        if (!isWanted()) return { state: 'left', request };
        try {
          return { state: 'done', request, result: await call(begin, isWanted) };
        } catch (error) {
          if (!isWanted()) return { state: 'left', request };
          if (!isUnanswered(error)) return { state: 'failed', request, error };
          show(key, 'findingOut', request);
          return findOut(key, request, sentAt, error, isWanted);
        }
      });
    },
  };
}

export type Outcomes<Request, Result> = ReturnType<typeof createOutcomes<Request, Result>>;
