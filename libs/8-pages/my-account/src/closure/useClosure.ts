import { useMutation, useQuery } from '@tanstack/react-query';
import {
  reportCloseAccountError,
  reportReactivateAccountError,
  trackAccountReactivationCompleted,
} from '@varantis/account-flow/analytics';
import { authService, authState, ownerOfRequest } from '@varantis/core-auth';
import { createOutcomes } from '@varantis/core-networking';
import { jurisdictionScope, playerScope, useIsShown, type PlayerMark } from '@varantis/platform';
import {
  carryOut,
  MAY_TAKE_MS,
  refusalCheck,
  tellRefused,
  tellWhatHolds,
  useOpenRequest,
} from '@varantis/responsible-gaming/outcomes';
import { observable } from '@varantis/state';
import { useEffect, useRef } from 'react';
import { z } from 'zod';
import {
  ClosureReasonsSchema,
  controlledCloseAccount,
  controlledFetchClosureReasons,
  controlledReactivateAccount,
  type ClosureReason,
} from './closureApi';

const FALLBACK_CLOSURE_REASONS: ClosureReason[] = [
  { id: '1', name: 'Trouble getting started', suspendReason: 'trouble_getting_started', directToSupport: true },
  { id: '2', name: 'Technical issues', suspendReason: 'technical_issues', directToSupport: true },
  {
    id: '3',
    name: 'Unable to resolve issues with my account',
    suspendReason: 'unable_to_resolve_issues',
    directToSupport: true,
  },
  { id: '4', name: 'Prefer playing on a competitor', suspendReason: 'prefer_competitor', directToSupport: false },
  {
    id: '5',
    name: "I don't want to use my account anymore",
    suspendReason: 'no_longer_want_account',
    directToSupport: false,
  },
];

const REASONS_KEY = ['closure-reasons'] as const;
jurisdictionScope.register({ name: 'reasons to close an account', keys: [REASONS_KEY] });

const globalId = () => authState.user.peek()?.globalId;

export const closureReasonSlug = (reason: ClosureReason | undefined): string => reason?.suspendReason || 'other';

/** Never empty: whoever wants to leave can, whatever the service answers. */
export function useClosureReasons(): ClosureReason[] {
  const { data } = useQuery({
    queryKey: REASONS_KEY,
    queryFn: async () => {
      try {
        const reasons = ClosureReasonsSchema.parse(await (await controlledFetchClosureReasons()).json());
        return reasons.length > 0 ? reasons : FALLBACK_CLOSURE_REASONS;
      } catch (failure) {
        reportCloseAccountError(failure, { step: 'closure_reasons', globalId: globalId() });
        return FALLBACK_CLOSURE_REASONS;
      }
    },
    staleTime: Infinity,
    placeholderData: FALLBACK_CLOSURE_REASONS,
  });
  return data ?? FALLBACK_CLOSURE_REASONS;
}

/** Goes on with a closing or reopening whose answer was lost before a restart. */
export const resumeClosure = (): void => void closures.resume();

/**
 * While a player reads that their account is closed, and once they have reopened it, nobody asks
 * whether to reopen it: the player's record may still say the opposite.
 */
export const isReactivationSettled$ = observable(false);
/** The account was closed once its page had been left: the player reads it wherever they are, and is then logged out. */
export const isClosedUnread$ = observable(false);
playerScope.register({
  name: 'closure of the account',
  reset: () => {
    isReactivationSettled$.set(false);
    isClosedUnread$.set(false);
  },
});

const RequestSchema = z.object({ playerId: z.string(), wish: z.enum(['close', 'reopen']) });
const StatusSchema = z.object({ status: z.string() });

async function readRecord({ playerId, wish }: z.output<typeof RequestSchema>) {
  const { status } = StatusSchema.parse(await authService.getPlayerApi().getDetails(playerId));
  return (status.toLowerCase() === 'closed') === (wish === 'close') ? { done: undefined } : undefined;
}

const unmadeTitle = (wish: 'close' | 'reopen') => `Your account is still ${wish === 'close' ? 'open' : 'closed'}`;

const closures = createOutcomes<z.output<typeof RequestSchema>, void>({
  name: 'account-closure',
  request: RequestSchema,
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  mayRepeat: () => true,
  readRecord,
  onLateOutcome: (outcome) => {
    tellWhatHolds(outcome, unmadeTitle(outcome.request.wish));
    // Where an account can be reopened, its gate asks for that instead.
    if (outcome.state === 'done') isClosedUnread$.set(outcome.request.wish === 'close');
    void authService.refreshUser().catch(() => undefined);
  },
});

function ask(wish: 'close' | 'reopen', call: () => Promise<void>): Promise<void> {
  const request = { playerId: authState.playerId.peek() ?? '', wish };
  const checkRefusal = refusalCheck(() => readRecord(request), Object.keys(closures.open$.peek()).length > 0);
  return carryOut(closures, 'account', request, () => call().catch(checkRefusal), unmadeTitle(wish));
}

/**
 * A closed account can't be used any more: `leave` ends the session, and so does closing the page in
 * any other way. Who closed it while the request was still running reads first what became of that.
 */
export function useCloseAccountMutation() {
  const { isLost, open } = useOpenRequest(closures);
  const isShown = useIsShown();
  const closedFor = useRef<PlayerMark | null>(null);
  function leave(): void {
    const player = closedFor.current;
    closedFor.current = null;
    if (player !== null && playerScope.isCurrent(player)) void authService.logout().catch(() => undefined);
  }
  useEffect(() => {
    return () => leave();
  }, []);

  const mutation = useMutation({
    mutationFn: (reasonId: string | undefined) => ask('close', () => controlledCloseAccount(reasonId)),
    onMutate: () => playerScope.mark(),
    onSuccess: (_answer, _reasonId, player) => {
      if (!playerScope.isCurrent(player)) return;
      isReactivationSettled$.set(true);
      if (isShown.current) closedFor.current = player;
      else isClosedUnread$.set(true);
    },
    onError: (failure) => {
      reportCloseAccountError(failure, { step: 'submit', globalId: globalId() });
      if (!isShown.current) tellRefused(failure, unmadeTitle('close'));
    },
  });
  return { ...mutation, leave, isLost, isOverdue: open?.state === 'overdue' };
}

export function useReactivateAccountMutation() {
  const { isLost } = useOpenRequest(closures);
  const mutation = useMutation({
    mutationFn: () => ask('reopen', controlledReactivateAccount),
    onMutate: () => playerScope.mark(),
    onSuccess: (_answer, _nothing, player) => {
      if (!playerScope.isCurrent(player)) return;
      // Not left to the dialog, which this closes before its own callbacks run.
      isReactivationSettled$.set(true);
      isClosedUnread$.set(false);
      trackAccountReactivationCompleted();
      // The player goes on, even when their record can't be read again just now.
      void authService.clearAccountClosed().catch(() => undefined);
    },
    onError: (failure) => reportReactivateAccountError(failure, { globalId: globalId() }),
  });
  return { ...mutation, isLost };
}
