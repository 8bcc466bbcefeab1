/*
 * Gathers what decides whether a merge may be offered, starts one search for further accounts when
 * it may, and opens the merge screen if some are found. The shared promptedThisSession flag closes
 * the gate as soon as the search begins.
 */
import { mergeAccounts$, resetMergeAccounts } from '@varantis/account-flow/merge';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { useIsAuthFlowInProgress, useUser } from '@varantis/core-auth';
import { useVrnPamSelfServiceMergeFlag } from '@varantis/feature-flags';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { findMergeCandidates } from './findMergeCandidates';
import { shouldPromptSelfServiceMerge } from './shouldPromptSelfServiceMerge';

/** Offers a player with several accounts to merge them, once after each login. Draws nothing. */
export function SelfServiceMergePrompt({ suppress = false }: { suppress?: boolean }) {
  const router = useRouter();
  const { user, isAuthenticated } = useUser();
  const globalId = user?.globalId;
  const isDue = shouldPromptSelfServiceMerge({
    flagEnabled: useVrnPamSelfServiceMergeFlag(),
    isAuthenticated,
    authFlowInProgress: useIsAuthFlowInProgress(),
    acceptedLatestTerms: user?.acceptedLatestTerms,
    mergeNotify: user?.mergeNotify,
    promptedThisSession: useValue(mergeAccounts$.promptedThisSession),
    suppress,
  });

  // Starts the merge state over while nobody is logged in, so that the next login can be asked
  // again.
  useEffect(() => {
    if (!isAuthenticated) resetMergeAccounts();
  }, [isAuthenticated]);

  // The search makes isDue false at once, which runs this effect again. It has no cleanup that
  // drops the first search, since its answer would then never lead to the merge screen.
  useEffect(() => {
    if (!isDue) return;
    void findMergeCandidates(globalId).then((isFound) => {
      if (isFound) router.navigate(appRoutePaths.accountFlows.mergeAccounts);
    });
  }, [isDue, router, globalId]);

  return null;
}
