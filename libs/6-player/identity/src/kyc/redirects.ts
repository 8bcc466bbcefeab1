/*
 * Turns a queued phase into navigation. Each hook watches its phase, the identity status and the
 * path; it marks the phase as showing before it waits for the router, and resets it when the
 * status no longer fits. The congratulation waits at login for a limited time, the invitation for
 * as long as it is blocked.
 */
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useKycStatus } from '@varantis/core-kyc/store';
import { waitForRouterReady } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { usePathname, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { kycActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { returnToActions, verifiedSuccess$, verifiedSuccessActions } from '../success/verifiedSuccess';
import { dormancyReactivation$, dormancyReactivationActions } from './dormancy';
import { kycStatusToRoute, verificationPath } from './kycStatusToRoute';

// Two screens open by themselves, each when nothing is in its way. For the root, once each.

const LONGEST_WAIT_MS = 5000;

const isLocationDialog = (path: string) => path.endsWith('geo-compliance') || path.endsWith('geo-compliance-error');

/** Congratulates a player whose identity has been verified, and remembers where they were. */
export function useVerifiedSuccessRedirect(): void {
  const router = useRouter();
  const path = usePathname();
  const phase = useValue(verifiedSuccess$.phase);
  const status = useKycStatus();
  const [hasWaited, setHasWaited] = useState(false);
  const isAtLogin = path.startsWith('/login');
  const isWaiting = phase === 'queued' && isAtLogin && !hasWaited;

  // Leaving login earlier ends the waiting, and the cleanup then cancels the timer.
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setHasWaited(true), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  const open = useEffectEvent(async () => {
    // Ready for the next time. The phase has to leave 'queued' before the `await` below, or the
    // cleared flag would start the wait at login again.
    setHasWaited(false);
    const isInVerification = path.startsWith('/verification');
    // From '/promotions' that path is saved, from login or '/' null. Inside verification nothing
    // is saved, so what was stored before stays.
    if (!isInVerification) returnToActions.save({ path: isAtLogin || path === '/' ? null : path });
    verifiedSuccessActions.markShowing();
    await waitForRouterReady();
    const flowType = registrationFlowState.context.flowType.peek();
    const route = verificationPath(kycStatusToRoute('approved', getCurrentJurisdiction()?.jurisdictionCode, flowType));
    // What the player was doing stays below.
    if (isInVerification) router.replace(route);
    else router.push(route);
  });
  // The path is no dependency: `open` reads the latest one, and moving between screens doesn't by
  // itself run this again.
  useEffect(() => {
    if (phase !== 'queued' || isWaiting) return;
    if (status === 'approved') void open();
    else verifiedSuccessActions.reset();
  }, [isWaiting, phase, status]);
}

/** Invites a player whose account was paused to verify their identity again. */
export function useDormancyReactivationRedirect(): void {
  const router = useRouter();
  const phase = useValue(dormancyReactivation$.phase);
  const status = useKycStatus();
  const path = usePathname();
  const isBlocked = isLocationDialog(path) || path.startsWith('/login');
  // Read once the router is ready, when the `isBlocked` that the effect captured may be out of
  // date.
  const getIsBlocked = useEffectEvent(() => isBlocked);

  useEffect(() => {
    if (phase !== 'queued') return;
    if (status !== 'awaiting-dormancy-docs') return dormancyReactivationActions.reset();
    if (isBlocked) return;
    dormancyReactivationActions.markShowing();
    void waitForRouterReady().then(() => {
      // Queued again, the invitation is tried anew by this effect as soon as the path is free.
      if (getIsBlocked()) return dormancyReactivationActions.requeue();
      kycActions.setEntryContext('account');
      router.navigate(verificationPath('dormancy-reactivation'));
    });
  }, [isBlocked, phase, router, status]);
}
