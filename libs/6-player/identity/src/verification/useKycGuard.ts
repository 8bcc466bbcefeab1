import { useAuthState } from '@varantis/core-auth';
import { useKycStatus, type KycStatus } from '@varantis/core-kyc/store';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { dismissToHome } from '../exits/exits';
import { isForcedLogoutPending, kyc$ } from '@varantis/sign-up-journey/flow';
import { verificationPath } from '../kyc/kycStatusToRoute';

interface Guard {
  requireStatus?: KycStatus;
  /** The screen is still finding out where the player stands: they are led nowhere meanwhile. */
  isPending?: boolean;
}

/**
 * True when the screen may show its content; else the player is led away. Give no status on a screen
 * that asks for the next one: its answer is kept a moment before the screen changes.
 */
export function useKycGuard({ requireStatus, isPending = false }: Guard = {}): boolean {
  const router = useRouter();
  const { isAuthenticated, isLoading } = useAuthState();
  const isAuthorised = useValue(() => kyc$.entryContext.get() === 'registration') || isAuthenticated;
  const isBeingTold = useValue(isForcedLogoutPending);
  const status = useKycStatus();
  // A reload or a link opens any screen, also one that is not the player's.
  const [hasEntered] = useState(() => requireStatus !== undefined || kyc$.entryContext.peek() !== null);
  const mustCheck = status === null || !hasEntered;
  const isAllowed = isAuthorised && !mustCheck && (!requireStatus || status === requireStatus);

  useEffect(() => {
    if (isAllowed || isLoading || isBeingTold || isPending) return;
    // It leads to where the player stands.
    if (isAuthorised && mustCheck) router.replace(verificationPath('check'));
    else dismissToHome(router);
  }, [isAllowed, isAuthorised, isBeingTold, isLoading, isPending, mustCheck, router]);
  return isAllowed;
}
