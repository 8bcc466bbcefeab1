/*
 * Puts a dialog over the app while a signed-in player's account is closed. The gate picks between
 * a notice that leads to logging out and a question that offers to reopen the account; dismissing
 * the question logs out too. A successful reopening comes back through shared state: the mutation
 * sets `isReactivationSettled$`, and the gate then renders nothing. The notice is tested before
 * the question, since it must also show once that flag is set.
 */
import {
  trackAccountReactivationDismissed,
  trackAccountReactivationModalViewed,
  trackAccountReactivationTapped,
} from '@varantis/account-flow/analytics';
import { useOnFirstShow } from '@varantis/account-flow';
import { useAuthState, useLogout } from '@varantis/core-auth';
import { isUnanswered } from '@varantis/core-networking';
import { useAccountClosureV2Flag } from '@varantis/feature-flags';
import { useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { useEffect, useState } from 'react';
import { lockChanges } from '../settings/lockChanges';
import { AccountClosureErrorScreen } from './AccountClosureErrorScreen';
import { isClosedUnread$, isReactivationSettled$, resumeClosure, useReactivateAccountMutation } from './useClosure';

function ReactivateAccountModal({ onDismiss }: { onDismiss: () => void }) {
  const reactivate = useReactivateAccountMutation();
  // Swaps the question for the error screen. Dismissing that screen clears the flag and brings the
  // question back, without logging out.
  const [hasFailed, setHasFailed] = useState(false);
  // One without an answer holds no new one back.
  const isBusy = reactivate.isPending && !reactivate.isLost;
  useOnFirstShow(trackAccountReactivationModalViewed);

  function reopen(): void {
    // The retry button of the error screen lands here as well, so this guard covers both ways of
    // asking.
    if (isBusy) return;
    trackAccountReactivationTapped();
    // That no answer came is told in a dialog of its own.
    reactivate.mutate(undefined, { onError: (failure) => setHasFailed(!isUnanswered(failure)) });
  }

  // A retry leaves the flag set, so this screen stays while the request runs. If the retry ends
  // without an answer, `reopen` sets the flag to false and the question returns.
  if (hasFailed) {
    return <AccountClosureErrorScreen onRetry={reopen} onDismiss={() => setHasFailed(false)} isRetrying={isBusy} />;
  }
  return (
    <Overlay
      open
      type="modal"
      size="sm"
      textAlign="center"
      zIndex="top"
      canInteractWithBackground={false}
      onOpenChange={(isOpen) => {
        // Only closing counts as a dismissal, which is reported before the parent's callback logs
        // the player out.
        if (isOpen) return;
        trackAccountReactivationDismissed();
        onDismiss();
      }}
      content={{
        icon: { name: 'icon_ui_locked', size: '3xl', color: 'fg-primary', accessibilityLabel: 'Account closed' },
        title: 'Reactivate Closed Account',
        body: reactivate.isLost
          ? 'The connection was lost, and we’re finding out whether your account is open again. You can try again, or log out.'
          : 'Your account is currently closed. Would you like to reactivate your account?',
        primaryCta: isBusy ? 'Reactivating...' : 'Reactivate',
        primaryButton: {
          accessibilityLabel: 'Reactivate your account',
          disabled: isBusy,
          onPress: reopen,
        },
        ids: { ctas: { primary: { testID: 'reactivate-account-button' } } },
      }}
    />
  );
}

/**
 * `canReopen` changes the text alone. No `onOpenChange` is passed, so the button is the one path
 * from here to `onLeave`.
 */
function ClosedNotice({ canReopen, onLeave }: { canReopen: boolean; onLeave: () => void }) {
  return (
    <Overlay
      open
      type="modal"
      size="sm"
      textAlign="center"
      zIndex="top"
      stayOpen
      mustBeRead
      content={{
        title: 'Your account is closed',
        body: canReopen
          ? 'If you change your mind, log back in to reactivate your account.'
          : 'Any outstanding wagers will be played through, and any winnings will be returned to you.',
        primaryCta: 'Log Out',
        primaryButton: { onPress: onLeave },
      }}
    />
  );
}

/** Holds a player whose account is closed until they reopen it or leave. */
export function ReactivateAccountGate() {
  const isOffered = useAccountClosureV2Flag();
  const { isAuthenticated, user } = useAuthState();
  const isSettled = useValue(isReactivationSettled$);
  const isClosedUnread = useValue(isClosedUnread$);
  const { logout } = useLogout();
  useEffect(() => {
    // Both resumes need a signed-in player. The effect depends on that state, so they run again
    // after a logout and a new login.
    if (!isAuthenticated) return;
    resumeClosure();
    void lockChanges.resume();
  }, [isAuthenticated]);
  // Where reopening is offered, the notice waits for `isSettled`: a closing confirmed late sets
  // only the unread flag, and the question below takes over. Without the offer, the unread flag is
  // enough.
  if (isClosedUnread && isAuthenticated && (isSettled || !isOffered))
    return <ClosedNotice canReopen={isOffered} onLeave={() => void logout()} />;
  // A user without a known `accountStatus` is not held back: only the value 'closed' brings up the
  // question.
  if (!isOffered || !isAuthenticated || user?.accountStatus !== 'closed' || isSettled) return null;
  return <ReactivateAccountModal onDismiss={() => void logout()} />;
}
