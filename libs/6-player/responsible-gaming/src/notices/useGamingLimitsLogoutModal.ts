import { pamDiffusionState, timeLimitDeferralService, useAuthState } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useValue } from '@varantis/state';
import { useEffect, useRef, useState } from 'react';

export function useGamingLimitsLogoutModal() {
  const [isOpen, setIsOpen] = useState(false);
  const { jurisdictionCode } = useCurrentJurisdiction();
  const reason = useValue(pamDiffusionState.logoutReason);
  const { isLoading, isAuthenticated } = useAuthState();

  useEffect(() => {
    if (reason !== 'time-limit-reached') return;
    // Taken at once, so that the next time limit is seen as a new one.
    pamDiffusionState.logoutReason.set(null);
    setIsOpen(true);
  }, [reason]);

  // The app may have been closed between the limit and its logout.
  const hasRecovered = useRef(false);
  useEffect(() => {
    if (isLoading || hasRecovered.current) return;
    hasRecovered.current = true;
    void timeLimitDeferralService.recoverIfNeeded(isAuthenticated).then((isDue) => {
      if (isDue) setIsOpen(true);
    });
  }, [isLoading, isAuthenticated]);

  return {
    isOpen,
    isNJ: jurisdictionCode?.toLowerCase() === 'nj',
    /** Closes whatever becomes of the record on the device: nobody is to be stuck in front of this notice. */
    dismiss: async (): Promise<void> => {
      setIsOpen(false);
      await timeLimitDeferralService.clearPending().catch(() => undefined);
    },
  };
}
