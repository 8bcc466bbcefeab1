import { useAuthState } from '@varantis/core-auth';
import { useKycStatus, type KycStatus } from '@varantis/core-kyc/store';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { dismissToHome } from '../kyc/exits';
import { isForcedLogoutPending } from '../kyc/isForcedLogoutPending';
import { kyc$ } from '../kyc/kycStore';
import { verificationPath } from '../kyc/kycStatusToRoute';

/**
 * True when the screen may show its content; else the player is led away. Give no status on a screen
 * that asks for the next one: its answer is kept a moment before the screen changes.
 */
export function useKycGuard({ requireStatus }: { requireStatus?: KycStatus } = {}): boolean {
  const router = useRouter();
  const { isAuthenticated, isLoading } = useAuthState();
  const isAuthorised = useValue(() => kyc$.entryContext.get() === 'registration') || isAuthenticated;
  const isBeingTold = useValue(isForcedLogoutPending);
  const status = useKycStatus();
  const isAllowed = isAuthorised && status !== null && (!requireStatus || status === requireStatus);

  useEffect(() => {
    if (isAllowed || isLoading || isBeingTold) return;
    // After a reload nothing is known yet, and the check leads back to where the player was.
    if (isAuthorised && status === null) router.replace(verificationPath('check') as never);
    else dismissToHome(router);
  }, [isAllowed, isAuthorised, isBeingTold, isLoading, router, status]);
  return isAllowed;
}
