/*
 * Shows a one-time notice to a player whose accounts were merged, and records on the server that
 * it was seen. The decision is a plain function of the user's state; closing the notice hides it
 * here at once and clears `mergeNotify` in the background.
 */
import { authService, authState, useIsAuthFlowInProgress, useUser } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { createErrorContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { Overlay } from '@varantis/ui/Overlay';
import { useState } from 'react';
import { MergeBenefitsList } from './MergeBenefitsList';

interface MergeNoticeInputs {
  isAuthenticated: boolean;
  /** Accounts were merged for the player, and they have not been told yet. */
  mergeNotify?: boolean | null;
  hasDismissed: boolean;
  authFlowInProgress: boolean;
  /** Unknown counts as accepted. */
  acceptedLatestTerms?: boolean | null;
  suppress?: boolean;
}

/**
 * An unknown `mergeNotify` hides the notice, whereas unknown terms don't: only a definite false
 * holds it back.
 */
const shouldShowAccountsMergeModal = (inputs: MergeNoticeInputs): boolean =>
  !inputs.suppress &&
  inputs.isAuthenticated &&
  inputs.mergeNotify === true &&
  !inputs.hasDismissed &&
  !inputs.authFlowInProgress &&
  inputs.acceptedLatestTerms !== false;

/** The player has been told, on every device. */
async function dismissMergeNotify(): Promise<void> {
  const playerId = authState.playerId.peek() ?? authState.user.peek()?.id ?? '';
  // Inside an async function this becomes a rejection, which `dismiss` reports like a failed
  // request.
  if (!playerId) throw new Error('dismissMergeNotify: no authenticated player');
  const regionCode = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  await authService.getPlayerApi().updateDetails({ playerId, regionCode, updatedData: { mergeNotify: false } });
  // Has to follow the update, or the user fetched here could still carry the old flag.
  await authService.refreshUser();
}

/** Tells a player whose accounts have become one. */
export function AccountsMergeModal({ suppress }: { suppress?: boolean }) {
  const { user, isAuthenticated } = useUser();
  // Holds who dismissed it, not just that someone did, so another player who logs in meanwhile
  // still gets their notice.
  const [dismissedBy, setDismissedBy] = useState<string>();
  const isDue = shouldShowAccountsMergeModal({
    isAuthenticated,
    mergeNotify: user?.mergeNotify,
    hasDismissed: dismissedBy !== undefined && dismissedBy === user?.globalId,
    authFlowInProgress: useIsAuthFlowInProgress(),
    acceptedLatestTerms: user?.acceptedLatestTerms,
    suppress,
  });
  const dismiss = () => {
    // Set before the request, so the notice closes without waiting and stays closed even if the
    // request fails.
    setDismissedBy(user?.globalId);
    // It shows again after the next login.
    dismissMergeNotify().catch((failure: unknown) =>
      monitoring.captureError(failure instanceof Error ? failure : new Error(String(failure)), {
        domain: DOMAIN.ACCOUNT,
        metric: 'merge_accounts.dismiss_error',
        context: createErrorContext(failure),
      }),
    );
  };
  if (!isDue) return null;
  return (
    <Overlay
      open
      type="modal"
      onOpenChange={(isOpen) => {
        if (!isOpen) dismiss();
      }}
      content={{
        title: 'Your Accounts Are Merged',
        subtitle: 'All your accounts with us are now one.',
        primaryCta: 'Got It',
        primaryButton: { onPress: dismiss },
      }}
    >
      <MergeBenefitsList />
    </Overlay>
  );
}
