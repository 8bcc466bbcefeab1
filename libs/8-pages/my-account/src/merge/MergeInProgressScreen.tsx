/*
 * Runs the merge itself and shows a waiting page meanwhile. On its first show the page sends the
 * global ids through the outcomes store, which parses the request, knows its owner and can settle
 * a lost answer by reading the player's record. The store's state for the one merge key feeds back
 * into the page, which swaps its text while the answer is being found out. When the merge has
 * ended and the least time has passed, the result is stored for the flow and the flow closes.
 */
import { AccountFlowLayout, useCloseFlow, useOnFirstShow, useStillHere } from '@varantis/account-flow';
import {
  reportProfileUpdateError,
  trackFlowErrorEvent,
  trackFormFlow,
  trackFormNext,
  trackMergeCompleted,
} from '@varantis/account-flow/analytics';
import { setMergeResult } from '@varantis/account-flow/merge';
import { authService, authState, ownerOfRequest, parseSessionToken } from '@varantis/core-auth';
import { normalizeMfaError } from '@varantis/core-auth/mfa';
import { createOutcomes } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { FindingOut, MAY_TAKE_MS } from '@varantis/responsible-gaming/outcomes';
import { useValue } from '@varantis/state';
import { Loading } from '@varantis/ui/Loading';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { z } from 'zod';
import type { MergeFlow } from './deriveMergeFlow';
import { useMergeAccountsContext } from './MergeAccountsProvider';
import { WithMatch } from './MergeStep';

const SCREEN = 'merge_progress';
/** There is one merge at a time. */
const MERGE = 'merge';
/** So long the player sees that something happens, however quick the answer. */
const LEAST_SHOWN_MS = 2000;

/** Gives the account that is left, or null when only the player's record told that they are one. */
const merges = createOutcomes<{ globalIds: string[] }, string | null>({
  name: 'merged-accounts',
  request: z.object({ globalIds: z.array(z.string()) }),
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  // Then there is nothing left to merge.
  async readRecord() {
    // A match that still lists other accounts leaves the question open, so undefined is returned.
    // No match at all, or an empty list, counts as done, with null because the record doesn't name
    // the account that is left.
    const match = await authService.getGlobalAccountsApi().getAccountMatch();
    return match?.targetMatches.length ? undefined : { done: null };
  },
});

/**
 * Sends the merge under the one key and turns its outcome into the word that setMergeResult takes.
 * Tracking and error reports happen here, so they go out even when the player has left the page by
 * then.
 */
async function mergeAccounts(globalIds: string[]): Promise<'success' | 'failure'> {
  const next = (form_status: 'passed' | 'failed') =>
    trackFormNext('merge_accounts', { location: SCREEN, cta_text: 'Merge Accounts', form_status });
  const outcome = await merges.send(
    MERGE,
    { globalIds },
    async () => (await authService.getGlobalAccountsApi().mergeProfile({ globalIds })).winnerGlobalId,
  );
  if (outcome.state === 'done') {
    next('passed');
    const { sid } = parseSessionToken(authState.sessionToken.peek()) as { sid?: string | null };
    // The completed event needs the winning id, so it is skipped when the record alone told of the
    // merge and the result is null. The passed event above goes out in both cases.
    if (outcome.result) trackMergeCompleted({ winning_global_id: outcome.result, pam_session_id: sid ?? null });
    // Not awaited, and a failure is swallowed: the merge is done whether or not the user can be
    // loaded afresh.
    void authService.refreshUser().catch(() => {});
    return 'success';
  }
  if (outcome.state === 'failed') {
    const failure = outcome.error;
    const normalized = normalizeMfaError(failure);
    reportProfileUpdateError(failure, normalized, {
      flow: 'merge_accounts',
      step: 'profile_merge',
      globalId: authState.user.peek()?.globalId,
    });
    next('failed');
    trackFlowErrorEvent('merge_accounts', {
      error_location: SCREEN,
      error_message: failure instanceof Error ? failure.message : 'Profile merge failed',
      error_type: 'server',
      error_code: normalized.status === null ? undefined : String(normalized.status),
    });
  }
  // Reached after a reported failure, and also for an outcome that is neither done nor failed,
  // which is passed on as a failure without any event.
  return 'failure';
}

function InProgress({ derived }: { derived: MergeFlow }) {
  const closeFlow = useCloseFlow();
  const askStillHere = useStillHere();
  const { setIsMerging } = useMergeAccountsContext();
  const state = useValue(() => merges.open$[MERGE]?.get()?.state);
  // Both states mean that the answer didn't come in the plain way. The page then shows FindingOut
  // in place of the short text, and overdue changes its wording further.
  const isLost = state === 'findingOut' || state === 'overdue';
  useOnFirstShow(() => {
    trackFormFlow('merge_accounts', SCREEN);
    setIsMerging(true);
    // Both marks are taken before the request starts, so that the callback below can compare the
    // moment of sending with the moment of the answer.
    const isStillHere = askStillHere();
    const player = playerScope.mark();
    const shown = new Promise((resolve) => {
      setTimeout(resolve, LEAST_SHOWN_MS);
    });
    // Waits for the slower of the two: an answer after 300 ms still closes the page at 2000 ms,
    // one after 5000 ms closes it at 5000 ms.
    void Promise.all([mergeAccounts(derived.globalIds), shown]).then(([result]) => {
      // If another player is current by now, the result isn't theirs, so nothing is stored and no
      // flow is closed. The result is stored before the check on the page, so a player who has
      // merely left it still gets the result.
      if (!playerScope.isCurrent(player)) return;
      setMergeResult(result);
      // Whoever has closed the flow meanwhile is somewhere else by now.
      if (isStillHere()) closeFlow();
    });
  });
  return (
    // The phone's own back does nothing: the request can't be taken back.
    <AccountFlowLayout headerTitle="MERGE ACCOUNTS" onBack={() => {}} onClose={closeFlow}>
      <View className="grow items-center justify-center gap-md py-xl" role="status">
        <Loading size="lg" accessibilityLabel="Merging your accounts" />
        <Heading size="xl-bold" className="text-center" role="heading">
          Merging your accounts
        </Heading>
        {isLost ? (
          <FindingOut
            what="your accounts were merged"
            isOverdue={state === 'overdue'}
            advice="Check your connection. You can leave this page, and we’ll tell you once we know."
          />
        ) : (
          <Body size="md" color="fg-moderate" className="text-center">
            This takes a moment.
          </Body>
        )}
      </View>
    </AccountFlowLayout>
  );
}

export const MergeInProgressScreen = () => <WithMatch>{(derived) => <InProgress derived={derived} />}</WithMatch>;
