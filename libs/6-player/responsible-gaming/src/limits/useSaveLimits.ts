import { useMutation, useQueryClient } from '@tanstack/react-query';
import { ownerOfRequest, useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { createOutcomes, isUnanswered, NobodyWaitsError, RequestFailedError } from '@varantis/core-networking';
import { platformNow, playerScope, useIsShown, useOneRun } from '@varantis/platform';
import { queryClient as sharedClient } from '@varantis/sportsbook-shared';
import { showToast } from '@varantis/ui/Toast';
import { useState } from 'react';
import { z } from 'zod';

import { carryOut, MAY_TAKE_MS, tellRefused, tellWhatHolds, unmadeChange$ } from '../outcomes';
import { trackChangedLimitSetEvents } from './limitEvents';
import {
  buildDepositLimitsPayload,
  buildLoginLimitsPayload,
  buildWagerLimitsPayload,
  buildWagerOrLossLimitsV2Payload,
  editsOfChanges,
  getAllChangedLimits,
  NO_LIMIT,
  type AllLimitChanges,
  type LimitChanges,
  type LimitFormValues,
  type LimitGroup,
} from './limitForm';
import { postDepositLimits, postWagerLimits, putLoginLimits } from './limitsApi';
import type { LimitState, PlayerLimits } from './limitState';
import { findUndone, limitAt, upholdAgainst, UpheldLimitsSchema, type UpheldLimits } from './upheldLimits';
import {
  conflictRetry,
  fetchPlayerLimits,
  GAMING_LIMITS_QUERY_KEYS,
  reportLimitError,
  useInvalidatePlayerLimits,
} from './usePlayerLimits';

const ChangesSchema = z.record(z.string(), z.record(z.string(), z.string()));

const PlayerSchema = z.object({ jurisdictionCode: z.string(), playerId: z.string(), isWalletLimitsV2: z.boolean() });

const RequestSchema = PlayerSchema.extend({
  /** By group and period. */
  changes: ChangesSchema,
  /** Where an older wish may still undo this one. */
  upheld: UpheldLimitsSchema.optional(),
});
type LimitRequest = z.output<typeof RequestSchema>;

/** Whether the platform has this wish, in force or waiting. */
export function isRecorded(value: string, limit: LimitState | undefined): boolean {
  const { active, pending } = limit ?? { active: {}, pending: {} };
  const isRemoval = value === '' || value === NO_LIMIT;
  if (!isRemoval) return [active.value, pending.value].includes(Number(value));
  return active.value === undefined || (Boolean(pending.effectiveAt) && !pending.value);
}

const UNMADE = 'Your gaming limits were not saved';
const HIGHER_UNDONE = {
  title: 'Your higher limit was replaced',
  body: 'A lower limit that you asked for came in later, and holds now. Please try again if you still want the higher one.',
};

export const limitChanges = createOutcomes<LimitRequest, void>({
  name: 'gaming-limits',
  request: RequestSchema,
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  mayRepeat: () => true,
  readRecord: async ({ jurisdictionCode, playerId, isWalletLimitsV2, changes }) => {
    const limits = await fetchPlayerLimits(jurisdictionCode, playerId, isWalletLimitsV2, isWalletLimitsV2);
    const isDone = Object.entries(changes).every(([group, periods]) =>
      Object.entries(periods).every(([period, value]) => isRecorded(value, limits[group as LimitGroup][period])),
    );
    return isDone ? { done: undefined } : undefined;
  },
  onLateOutcome: (outcome) => {
    tellWhatHolds(outcome, UNMADE);
    if (outcome.state === 'done') uphold(outcome.request);
    void sharedClient.invalidateQueries({ queryKey: GAMING_LIMITS_QUERY_KEYS.playerLimits });
  },
});

const openOf = <Open>(open: Record<string, Open>): Open | undefined => Object.values(open)[0];

const UpheldRequestSchema = PlayerSchema.extend({ upheld: UpheldLimitsSchema, until: z.number() });

/**
 * Saved limits that an older wish may still undo, for as long as the platform may be at work on that one. The player has
 * been told that they are saved, and hears only of what such a wish has done.
 */
export const upheldLimits = createOutcomes<z.output<typeof UpheldRequestSchema>, never>({
  name: 'upheld-gaming-limits',
  request: UpheldRequestSchema,
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  mayRepeat: () => true,
  /** There is nothing to find out: each look sets right what is wrong by then, until the time is over. */
  readRecord: async ({ upheld, until, ...player }) => {
    const { jurisdictionCode, playerId, isWalletLimitsV2 } = player;
    // A newer wish has the last word, on its way and afterwards. Nor is the next player any of this one's business.
    const isNewest = () =>
      !openOf(limitChanges.open$.peek()) && openOf(upheldLimits.open$.peek())?.request.until === until;
    if (!isNewest()) throw new NobodyWaitsError();
    const limits = await fetchPlayerLimits(jurisdictionCode, playerId, isWalletLimitsV2, isWalletLimitsV2);
    if (!isNewest()) throw new NobodyWaitsError();
    const { lower, hasHigher } = findUndone(upheld, limits, until);
    if (isEmpty(lower)) {
      if (!hasHigher) return undefined;
      unmadeChange$.set(HIGHER_UNDONE);
      return { refused: new Error('An older wish holds') };
    }
    try {
      await sendAgain({ ...player, changes: lower });
    } catch (error) {
      if (isUnanswered(error) || conflictRetry.retry(0, error)) throw error;
      if (isNewest()) tellRefused(error, UNMADE);
      return { refused: error };
    }
    if (isNewest()) showToast('An older request came in late. Your newest gaming limits are set again.');
    void sharedClient.invalidateQueries({ queryKey: GAMING_LIMITS_QUERY_KEYS.playerLimits });
    return undefined;
  },
});

/** `limits`, where they are known, tell what of the request was saved. */
function uphold({ upheld = {}, changes: _changes, ...player }: LimitRequest, limits?: PlayerLimits): void {
  const saved = Object.entries(upheld).filter(
    ([name, { value }]) => !limits || isRecorded(value, limitAt(limits, name)),
  );
  if (saved.length === 0) return;
  const all: UpheldLimits = { ...openOf(upheldLimits.open$.peek())?.request.upheld, ...Object.fromEntries(saved) };
  const request = { ...player, upheld: all, until: platformNow() + MAY_TAKE_MS };
  void upheldLimits.send('limits', request, () => Promise.reject(new RequestFailedError()));
}

function useLimitsMutation<Changes>(
  kind: 'deposit' | 'wager' | 'login',
  send: (jurisdictionCode: string, playerId: string, changes: Changes) => Promise<void> | undefined,
) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const playerId = useUser().user?.id ?? '';
  return useMutation({
    mutationFn: async (changes: Changes) => {
      if (!jurisdictionCode) throw new Error(`Jurisdiction is required to update ${kind} limits`);
      await send(jurisdictionCode, playerId, changes);
    },
    onError: (error) => reportLimitError(error, `${kind}_update`),
    ...conflictRetry,
  });
}

const isEmpty = (changes: object) => Object.keys(changes).length === 0;

const wagerBodyOf = (
  { wagerLimits, lossLimits }: Pick<AllLimitChanges, 'wagerLimits' | 'lossLimits'>,
  isWalletLimitsV2: boolean,
) =>
  isWalletLimitsV2
    ? { wagering: buildWagerOrLossLimitsV2Payload(wagerLimits), loss: buildWagerOrLossLimitsV2Payload(lossLimits) }
    : buildWagerLimitsPayload(wagerLimits);

/** One group at a time: beside a slow one, the player may have wished for something newer. The next look sends the rest. */
async function sendAgain({ jurisdictionCode, playerId, isWalletLimitsV2, changes }: LimitRequest): Promise<void> {
  const { depositLimits = {}, wagerLimits = {}, lossLimits = {}, loginLimits = {} } = changes;
  if (!isEmpty(depositLimits)) {
    await postDepositLimits(jurisdictionCode, playerId, buildDepositLimitsPayload(depositLimits));
  } else if (!isEmpty({ ...wagerLimits, ...lossLimits })) {
    const body = wagerBodyOf({ wagerLimits, lossLimits }, isWalletLimitsV2);
    await postWagerLimits(jurisdictionCode, playerId, body, isWalletLimitsV2);
  } else await putLoginLimits(jurisdictionCode, playerId, buildLoginLimitsPayload(loginLimits));
}

const useDepositLimitsMutation = () =>
  useLimitsMutation('deposit', (jurisdictionCode, playerId, changes: LimitChanges<'depositLimits'>) =>
    postDepositLimits(jurisdictionCode, playerId, buildDepositLimitsPayload(changes)),
  );

const useWagerLimitsMutation = (isWalletLimitsV2 = false) =>
  useLimitsMutation(
    'wager',
    (jurisdictionCode, playerId, changes: Pick<AllLimitChanges, 'wagerLimits' | 'lossLimits'>) =>
      postWagerLimits(jurisdictionCode, playerId, wagerBodyOf(changes, isWalletLimitsV2), isWalletLimitsV2),
  );

const useLoginLimitsMutation = () =>
  useLimitsMutation('login', (jurisdictionCode, playerId, changes: LimitChanges<'loginLimits'>) =>
    putLoginLimits(jurisdictionCode, playerId, buildLoginLimitsPayload(changes)),
  );

function withoutRecorded(changes: AllLimitChanges, limits: PlayerLimits): AllLimitChanges {
  const left = (group: LimitGroup) =>
    Object.entries(changes[group]).filter(([period, value]) => !isRecorded(value, limits[group][period]));
  return Object.fromEntries(
    (Object.keys(changes) as LimitGroup[]).map((group) => [group, Object.fromEntries(left(group))]),
  ) as AllLimitChanges;
}

const countOf = (changes: AllLimitChanges) => Object.values(changes).flatMap((group) => Object.keys(group)).length;

interface SaveOptions {
  formValues: LimitFormValues;
  initialValues: LimitFormValues;
  playerLimits: PlayerLimits;
  isWalletLimitsV2: boolean;
  /** The changes are saved, and the player still looks at them. */
  onSuccess: () => void;
}

/** "unknown": a write failed, and what holds now could not be read. */
type SaveState = 'ready' | 'saving' | 'failed' | 'unknown';

/**
 * Writes deposit, wager and login limits one after the other. The whole wish is kept until all of it has an outcome, so
 * that none is forgotten when the player leaves in between. What is refused leaves the rest unsent, and the limits are
 * read again, to say what holds.
 */
export function useSaveLimits({ formValues, initialValues, playerLimits, isWalletLimitsV2, onSuccess }: SaveOptions) {
  const queryClient = useQueryClient();
  const invalidate = useInvalidatePlayerLimits();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const playerId = useUser().user?.id ?? '';
  const deposits = useDepositLimitsMutation();
  const wagers = useWagerLimitsMutation(isWalletLimitsV2);
  const logins = useLoginLimitsMutation();
  const isShown = useIsShown();
  const [ended, setEnded] = useState<Exclude<SaveState, 'saving'>>('ready');
  const changes = getAllChangedLimits(formValues, initialValues);

  const readAgain = async (): Promise<PlayerLimits | undefined> => {
    await invalidate();
    const [query] = queryClient.getQueryCache().findAll({ queryKey: GAMING_LIMITS_QUERY_KEYS.playerLimits });
    const isFresh = query?.state.status === 'success' && !query.state.isInvalidated;
    return isFresh ? (query.state.data as PlayerLimits) : undefined;
  };

  /** Without an answer to one, the others go out all the same: the player has confirmed them. */
  async function sendAll(wanted: AllLimitChanges, isWanted: () => boolean): Promise<void> {
    const { depositLimits, wagerLimits, lossLimits, loginLimits } = wanted;
    const calls = [
      !isEmpty(depositLimits) && (() => deposits.mutateAsync(depositLimits)),
      !(isEmpty(wagerLimits) && isEmpty(lossLimits)) && (() => wagers.mutateAsync({ wagerLimits, lossLimits })),
      !isEmpty(loginLimits) && (() => logins.mutateAsync(loginLimits)),
    ];
    let lost: unknown;
    for (const call of calls) {
      if (!call) continue;
      // Those of a newer wish may be set by now.
      if (!isWanted()) throw new NobodyWaitsError();
      await call().catch((error: unknown) => {
        if (!isUnanswered(error)) throw error;
        lost ??= error;
      });
    }
    if (lost) throw lost;
  }

  async function write(isTheirs: () => boolean): Promise<'saved' | 'failed' | 'unknown'> {
    // After a failure only what is still missing goes out.
    const wanted = ended === 'ready' ? changes : withoutRecorded(changes, playerLimits);
    const groups = Object.entries(wanted).filter(([, periods]) => !isEmpty(periods));
    const request: LimitRequest = {
      jurisdictionCode: jurisdictionCode ?? '',
      playerId,
      isWalletLimitsV2,
      changes: Object.fromEntries(groups),
    };
    const upheld = upholdAgainst(
      request.changes,
      openOf(limitChanges.open$.peek())?.request,
      openOf(upheldLimits.open$.peek())?.request.upheld,
      // The form began with it. Whoever has taken it out again wants what held before.
      (name, value) =>
        isRecorded(value, limitAt(playerLimits, name)) ? value : (editsOfChanges(formValues)[name] ?? ''),
    );
    if (!isEmpty(upheld)) request.upheld = upheld;
    try {
      await carryOut(limitChanges, 'limits', request, (_begin, isWanted) => sendAll(wanted, isWanted), UNMADE);
    } catch (failure) {
      if (failure instanceof NobodyWaitsError) throw failure;
      const limits = await readAgain();
      // A refused wish is never sent again unless the player says so.
      if (limits && isTheirs()) uphold(request, limits);
      if (limits && countOf(withoutRecorded(changes, limits)) === 0) return 'saved';
      if (!isShown.current && isTheirs()) tellRefused(failure, UNMADE);
      return limits ? 'failed' : 'unknown';
    }
    uphold(request);
    await invalidate();
    return 'saved';
  }

  const saving = useOneRun(async () => {
    const player = playerScope.mark();
    const isTheirs = () => playerScope.isCurrent(player);
    const outcome = await write(isTheirs);
    // Told wherever the player is by now.
    if (outcome === 'saved' && isTheirs()) {
      trackChangedLimitSetEvents(changes, initialValues);
      showToast('Your gaming limits are saved');
    }
    return outcome;
  });

  async function save() {
    // A try without an answer holds no other one back.
    if (Object.values(limitChanges.open$.peek()).some(({ state }) => state !== 'sending')) saving.letGo();
    const outcome = await saving.run();
    if (!outcome || !('done' in outcome)) return;
    if (outcome.done !== 'saved') return setEnded(outcome.done);
    onSuccess();
  }

  return { state: saving.isRunning ? 'saving' : ended, save } satisfies { state: SaveState; save: () => Promise<void> };
}
