import { useMutation, useQueryClient } from '@tanstack/react-query';
import { ownerOfRequest, useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { createOutcomes } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { queryClient as sharedClient } from '@varantis/sportsbook-shared';
import { useEffect, useRef, useState } from 'react';
import { z } from 'zod';

import { carryOut, MAY_TAKE_MS, tellUnmade } from '../outcomes';
import { trackChangedLimitSetEvents } from './limitEvents';
import {
  buildDepositLimitsPayload,
  buildLoginLimitsPayload,
  buildWagerLimitsPayload,
  buildWagerOrLossLimitsV2Payload,
  getAllChangedLimits,
  NO_LIMIT,
  type AllLimitChanges,
  type LimitChanges,
  type LimitFormValues,
  type LimitGroup,
} from './limitForm';
import { postDepositLimits, postWagerLimits, putLoginLimits } from './limitsApi';
import type { LimitState, PlayerLimits } from './limitState';
import {
  conflictRetry,
  fetchPlayerLimits,
  GAMING_LIMITS_QUERY_KEYS,
  reportLimitError,
  useInvalidatePlayerLimits,
} from './usePlayerLimits';

export const SAVING_LIMITS = ['gaming-limits'];

const ChangesSchema = z.record(z.string(), z.record(z.string(), z.string()));

const RequestSchema = z.object({
  jurisdictionCode: z.string(),
  playerId: z.string(),
  isWalletLimitsV2: z.boolean(),
  /** By group and period. */
  changes: ChangesSchema,
});

/** Whether the platform has this wish, in force or waiting. */
export function isRecorded(value: string, limit: LimitState | undefined): boolean {
  const { active, pending } = limit ?? { active: {}, pending: {} };
  const isRemoval = value === '' || value === NO_LIMIT;
  if (!isRemoval) return [active.value, pending.value].includes(Number(value));
  return active.value === undefined || (Boolean(pending.effectiveAt) && !pending.value);
}

const UNMADE = 'Your gaming limits were not saved';

export const limitChanges = createOutcomes<z.output<typeof RequestSchema>, void>({
  name: 'gaming-limits',
  request: RequestSchema,
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  readRecord: async ({ jurisdictionCode, playerId, isWalletLimitsV2, changes }) => {
    const limits = await fetchPlayerLimits(jurisdictionCode, playerId, isWalletLimitsV2, isWalletLimitsV2);
    const isDone = Object.entries(changes).every(([group, periods]) =>
      Object.entries(periods).every(([period, value]) => isRecorded(value, limits[group as LimitGroup][period])),
    );
    return isDone ? { done: undefined } : undefined;
  },
  onLateOutcome: (outcome) => {
    tellUnmade(outcome, UNMADE);
    void sharedClient.invalidateQueries({ queryKey: GAMING_LIMITS_QUERY_KEYS.playerLimits });
  },
});

function useLimitsMutation<Changes>(
  kind: 'deposit' | 'wager' | 'login',
  changesOf: (changes: Changes) => z.input<typeof ChangesSchema>,
  send: (jurisdictionCode: string, playerId: string, changes: Changes) => Promise<void> | undefined,
  isWalletLimitsV2 = false,
) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const playerId = useUser().user?.id ?? '';
  return useMutation({
    mutationFn: async (wish: Changes) => {
      if (!jurisdictionCode) throw new Error(`Jurisdiction is required to update ${kind} limits`);
      const changes = changesOf(wish);
      // What has no changes costs no request.
      if (Object.values(changes).every((periods) => Object.keys(periods).length === 0)) return;
      const request = { jurisdictionCode, playerId, isWalletLimitsV2, changes };
      await carryOut(limitChanges, kind, request, async () => send(jurisdictionCode, playerId, wish), UNMADE);
    },
    mutationKey: SAVING_LIMITS,
    onError: (error) => reportLimitError(error, `${kind}_update`),
    ...conflictRetry,
  });
}

const useDepositLimitsMutation = () =>
  useLimitsMutation(
    'deposit',
    (depositLimits: LimitChanges<'depositLimits'>) => ({ depositLimits }),
    (jurisdictionCode, playerId, changes) =>
      postDepositLimits(jurisdictionCode, playerId, buildDepositLimitsPayload(changes)),
  );

const useWagerLimitsMutation = (isWalletLimitsV2 = false) =>
  useLimitsMutation(
    'wager',
    ({ wagerLimits, lossLimits }: Pick<AllLimitChanges, 'wagerLimits' | 'lossLimits'>) => ({
      wagerLimits,
      ...(isWalletLimitsV2 && { lossLimits }),
    }),
    (jurisdictionCode, playerId, { wagerLimits, lossLimits }) => {
      const body = isWalletLimitsV2
        ? {
            wagering: buildWagerOrLossLimitsV2Payload(wagerLimits),
            loss: buildWagerOrLossLimitsV2Payload(lossLimits),
          }
        : buildWagerLimitsPayload(wagerLimits);
      return postWagerLimits(jurisdictionCode, playerId, body, isWalletLimitsV2);
    },
    isWalletLimitsV2,
  );

const useLoginLimitsMutation = () =>
  useLimitsMutation(
    'login',
    (loginLimits: LimitChanges<'loginLimits'>) => ({ loginLimits }),
    (jurisdictionCode, playerId, changes) =>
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
  onSuccess: () => void;
}

/** "unknown": a write failed, and what holds now could not be read. */
type SaveState = 'ready' | 'saving' | 'failed' | 'unknown';

/**
 * Writes deposit, wager and login limits one after the other, each once the outcome of the last is known. When one
 * fails, the rest stay unsent and the limits are read again, to say what holds.
 */
export function useSaveLimits({ formValues, initialValues, playerLimits, isWalletLimitsV2, onSuccess }: SaveOptions) {
  const queryClient = useQueryClient();
  const invalidate = useInvalidatePlayerLimits();
  const deposits = useDepositLimitsMutation();
  const wagers = useWagerLimitsMutation(isWalletLimitsV2);
  const logins = useLoginLimitsMutation();
  const [state, setState] = useState<SaveState>('ready');
  const isBusy = useRef(false);
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  const changes = getAllChangedLimits(formValues, initialValues);

  const readAgain = async (): Promise<PlayerLimits | undefined> => {
    await invalidate();
    const [query] = queryClient.getQueryCache().findAll({ queryKey: GAMING_LIMITS_QUERY_KEYS.playerLimits });
    const isFresh = query?.state.status === 'success' && !query.state.isInvalidated;
    return isFresh ? (query.state.data as PlayerLimits) : undefined;
  };

  async function run(): Promise<SaveState | 'saved' | 'left'> {
    const player = playerScope.mark();
    const hasLeft = () => !playerScope.isCurrent(player);
    // After a failure only what is still missing goes out.
    const wanted = state === 'ready' ? changes : withoutRecorded(changes, playerLimits);
    try {
      await deposits.mutateAsync(wanted.depositLimits);
      if (hasLeft()) return 'left';
      await wagers.mutateAsync(wanted);
      if (hasLeft()) return 'left';
      await logins.mutateAsync(wanted.loginLimits);
    } catch {
      if (hasLeft()) return 'left';
      const limits = await readAgain();
      if (hasLeft()) return 'left';
      if (!limits) return 'unknown';
      return countOf(withoutRecorded(changes, limits)) > 0 ? 'failed' : 'saved';
    }
    await invalidate();
    return hasLeft() ? 'left' : 'saved';
  }

  async function save() {
    if (isBusy.current) return;
    isBusy.current = true;
    setState('saving');
    const outcome = await run();
    isBusy.current = false;
    if (outcome === 'left') return;
    if (outcome !== 'saved') return setState(outcome);
    trackChangedLimitSetEvents(changes, initialValues);
    if (isShown.current) onSuccess();
  }

  return { state, save };
}
