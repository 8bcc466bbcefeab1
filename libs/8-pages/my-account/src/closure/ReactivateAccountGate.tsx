import {
  trackAccountReactivationDismissed,
  trackAccountReactivationModalViewed,
  trackAccountReactivationTapped,
} from '@varantis/account-flow/analytics';
import { useOnFirstShow } from '@varantis/account-flow';
import { useAuthState, useLogout } from '@varantis/core-auth';
import { useAccountClosureV2Flag } from '@varantis/feature-flags';
import { useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { useState } from 'react';
import { AccountClosureErrorScreen } from './AccountClosureErrorScreen';
import { isReactivationSettled$, useReactivateAccountMutation } from './useClosure';

function ReactivateAccountModal({ onDismiss }: { onDismiss: () => void }) {
  const reactivate = useReactivateAccountMutation();
  const [hasFailed, setHasFailed] = useState(false);
  useOnFirstShow(trackAccountReactivationModalViewed);

  function reopen(): void {
    if (reactivate.isPending) return;
    trackAccountReactivationTapped();
    reactivate.mutate(undefined, { onError: () => setHasFailed(true) });
  }

  if (hasFailed) {
    return (
      <AccountClosureErrorScreen
        onRetry={reopen}
        onDismiss={() => setHasFailed(false)}
        isRetrying={reactivate.isPending}
      />
    );
  }
  return (
    <Overlay
      open
      type="modal"
      size="sm"
      textAlign="center"
      zIndex="top"
      stayOpen={reactivate.isPending}
      canInteractWithBackground={false}
      onOpenChange={(isOpen) => {
        if (isOpen) return;
        trackAccountReactivationDismissed();
        onDismiss();
      }}
      content={{
        icon: { name: 'icon_ui_locked', size: '3xl', color: 'fg-primary', accessibilityLabel: 'Account closed' },
        title: 'Reactivate Closed Account',
        body: 'Your account is currently closed. Would you like to reactivate your account?',
        primaryCta: reactivate.isPending ? 'Reactivating...' : 'Reactivate',
        primaryButton: {
          accessibilityLabel: 'Reactivate your account',
          disabled: reactivate.isPending,
          onPress: reopen,
        },
        ids: { ctas: { primary: { testID: 'reactivate-account-button' } } },
      }}
    />
  );
}

/** Holds a player whose account is closed until they reopen it or leave. */
export function ReactivateAccountGate() {
  const isOffered = useAccountClosureV2Flag();
  const { isAuthenticated, user } = useAuthState();
  const isSettled = useValue(isReactivationSettled$);
  const { logout } = useLogout();
  if (!isOffered || !isAuthenticated || user?.accountStatus !== 'closed' || isSettled) return null;
  return <ReactivateAccountModal onDismiss={() => void logout()} />;
}
