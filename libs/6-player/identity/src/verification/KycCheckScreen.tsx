import { useAuthState } from '@varantis/core-auth';
import { verification$, type KycResult } from '@varantis/core-kyc/store';
import { Button } from '@varantis/ui/Button';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { dismissToHome } from '../exits/exits';
import { isForcedLogoutPending, kyc$, kycActions } from '@varantis/sign-up-journey/flow';
import { navigateByKycResult } from '../kyc/navigateByKycResult';
import { useKycEntry } from '../kyc/useKycEntry';
import { VerificationStep } from './VerificationStep';
import { Waiting } from './Waiting';

const UNREADABLE = {
  title: 'Something went wrong',
  subtitle: "We can't see where your verification stands. Please try again in a moment.",
};
const UNKNOWN = {
  title: 'One more step',
  subtitle:
    "Your verification needs a step that this version of the app doesn't have. Please update the app, or contact support.",
};

/** Why the player can't be led on; nothing when they can. */
function findHindrance(result: KycResult | null): typeof UNREADABLE | null {
  if (result?.status === 'unknown') return UNKNOWN;
  const isIncomplete =
    (result?.status === 'awaiting-kba' && !result.questions?.length) ||
    (result?.status === 'awaiting-adhoc-docs' && result.adhocDocRequests.length === 0);
  return !result || isIncomplete ? UNREADABLE : null;
}

/** The way in: finds out where the player stands, and leads there. */
export function KycCheckScreen() {
  const router = useRouter();
  const enter = useKycEntry();
  const { isAuthenticated, isLoading } = useAuthState();
  const isBeingTold = useValue(isForcedLogoutPending);
  const [hindrance, setHindrance] = useState<typeof UNREADABLE | null>(null);
  const isDone = useRef(false);
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);

  async function lead() {
    if (isDone.current) return;
    isDone.current = true;
    setHindrance(null);
    if (kyc$.entryContext.peek() === null) kycActions.setEntryContext('account');
    const known = verification$.result.peek();
    // Questions run out within minutes. Whoever was refused may have been admitted since, and is told why if not.
    const isOutdated =
      known?.status === 'awaiting-kba' || findHindrance(known) !== null || kyc$.rejectionReason.peek() !== null;
    const result = (isOutdated ? null : known) ?? (await enter('account', () => !hasLeft.current));
    isDone.current = false;
    // The way back is open while the player waits: a late answer must not replace the page they went to.
    if (hasLeft.current) return;
    const found = findHindrance(result);
    if (!result || found) return setHindrance(found);
    kyc$.rejectionReason.set(null);
    // Of a failed device check a sheet tells, which offers another try.
    await navigateByKycResult(router, result, () => !hasLeft.current).catch(() => {});
  }

  const start = useEffectEvent(lead);
  useEffect(() => {
    if (isAuthenticated) void start();
  }, [isAuthenticated]);
  useEffect(() => {
    if (!isAuthenticated && !isLoading && !isBeingTold) dismissToHome(router);
  }, [isAuthenticated, isBeingTold, isLoading, router]);

  if (hindrance && !isBeingTold) {
    return (
      <VerificationStep
        {...hindrance}
        footer={<Button fluid size="lg" text="Try Again" testID="verification-try-again" onPress={() => void lead()} />}
      />
    );
  }
  return <Waiting />;
}
