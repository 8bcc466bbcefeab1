/*
 * Supplies the reasons for closing an account and the two mutations that close and reopen it. The
 * reasons come from a query that turns every failure into a built-in list, so screens need no
 * error state for them. Both mutations raise the same shared flag on success and report their
 * failures with the player's id.
 */
import { useMutation, useQuery } from '@tanstack/react-query';
import { reportCloseAccountError, reportReactivateAccountError } from '@varantis/account-flow/analytics';
import { authState } from '@varantis/core-auth';
import { jurisdictionScope, playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import {
  ClosureReasonsSchema,
  controlledCloseAccount,
  controlledFetchClosureReasons,
  controlledReactivateAccount,
  type ClosureReason,
} from './closureApi';

export const FALLBACK_CLOSURE_REASONS: ClosureReason[] = [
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

/**
 * The key names no jurisdiction, so lists from two jurisdictions would share one cache entry. That
 * is why it is registered with the jurisdiction scope.
 */
const REASONS_KEY = ['closure-reasons'] as const;
jurisdictionScope.register({ name: 'reasons to close an account', keys: [REASONS_KEY] });

/**
 * Read when a failure is reported, not when the hook is set up; undefined if nobody is signed in.
 */
const globalId = () => authState.user.peek()?.globalId;

/**
 * An empty slug counts as missing too, because of ||: no reason, or one with '' as its
 * suspendReason, gives 'other'.
 */
export const closureReasonSlug = (reason: ClosureReason | undefined): string => reason?.suspendReason || 'other';

/** Never empty: whoever wants to leave can, whatever the service answers. */
export function useClosureReasons(): ClosureReason[] {
  const { data } = useQuery({
    queryKey: REASONS_KEY,
    queryFn: async () => {
      try {
        // A failed request, a body that is not JSON and a list that breaks the schema all end in
        // the same catch.
        const reasons = ClosureReasonsSchema.parse(await (await controlledFetchClosureReasons()).json());
        return reasons.length > 0 ? reasons : FALLBACK_CLOSURE_REASONS;
      } catch (failure) {
        // The failure is swallowed after this report: the query succeeds with the fallback, which
        // stays fresh like a real answer because staleTime is infinite.
        reportCloseAccountError(failure, { step: 'closure_reasons', globalId: globalId() });
        return FALLBACK_CLOSURE_REASONS;
      }
    },
    retry: false,
    staleTime: Infinity,
    placeholderData: FALLBACK_CLOSURE_REASONS,
  });
  return data ?? FALLBACK_CLOSURE_REASONS;
}

/**
 * While a player reads that their account is closed, and once they have reopened it, nobody asks
 * whether to reopen it: the player's record may still say the opposite.
 */
export const isReactivationSettled$ = observable(false);
// The flag speaks of one player's account, so it is put back to false when the scope resets.
playerScope.register({ name: 'closure of the account', reset: () => isReactivationSettled$.set(false) });

/**
 * With networkMode 'always' the request is tried even when the library believes the device is
 * offline. Otherwise it would pause, and the player would see neither success nor error.
 */
export const useCloseAccountMutation = () =>
  useMutation<void, Error, string | undefined>({
    networkMode: 'always',
    mutationFn: controlledCloseAccount,
    onSuccess: () => isReactivationSettled$.set(true),
    onError: (failure) => reportCloseAccountError(failure, { step: 'submit', globalId: globalId() }),
  });

export const useReactivateAccountMutation = () =>
  useMutation<void, Error, void>({
    networkMode: 'always',
    mutationFn: controlledReactivateAccount,
    onSuccess: () => isReactivationSettled$.set(true),
    onError: (failure) => reportReactivateAccountError(failure, { globalId: globalId() }),
  });
