import { useStillHere } from '@varantis/account-flow';
import { useAuthState } from '@varantis/core-auth';
import { Kyc } from '@varantis/core-kyc/store';
import { useEffect, useEffectEvent, useState } from 'react';
import { kyc$ } from '@varantis/sign-up-journey/flow';
import { useKycEntry } from '../kyc/useKycEntry';
import { restoreWelcomeOffer, verifiedSuccess$ } from '../success/verifiedSuccess';
import { useKycGuard } from './useKycGuard';

/** Whoever opens the screen is led here with their status and offer known. After a reload nothing is. */
const isPrepared = (): boolean => kyc$.entryContext.peek() !== null || verifiedSuccess$.phase.peek() !== 'idle';

/**
 * True when a screen may congratulate the player. After a reload it finds out by itself: the way in would lead them
 * out, as it does with everybody who was congratulated before.
 */
export function useVerified(): boolean {
  const enter = useKycEntry();
  const askStillHere = useStillHere();
  const { isAuthenticated } = useAuthState();
  const [isReady, setIsReady] = useState(isPrepared);
  const prepare = useEffectEvent(async () => {
    if (Kyc.getStatus() === null) await enter('account', askStillHere());
    if (Kyc.isVerified()) await restoreWelcomeOffer();
    setIsReady(true);
  });
  useEffect(() => {
    if (isAuthenticated && !isReady) void prepare();
  }, [isAuthenticated, isReady]);
  const isAllowed = useKycGuard({ requireStatus: 'approved', isPending: isAuthenticated && !isReady });
  return isAllowed && isReady;
}
