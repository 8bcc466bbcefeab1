import { AuthStatus, authState } from '@varantis/core-auth';
import { Kyc } from '@varantis/core-kyc/store';
import { retryPause } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { kyc$ } from '@varantis/sign-up-journey/flow';
import { verifiedSuccessActions } from '../success/verifiedSuccess';
import { dormancyReactivationActions } from './dormancy';
import { fetchKycResult } from './fetchKycResult';
import { KycProhibitedError } from './kycErrors';
import { watchKycStatusForDiffusion } from './pushedStatus';
import { resultOf } from './resultOf';

const FIRST_RETRY_MS = 2000;

/** Asks until there is an answer: without one the player may not bet. Returns the way to stop. */
function checkPlayer(): () => void {
  let isWanted = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const attempt = async (failures: number) => {
    try {
      await Kyc.refetch('login');
    } catch (error) {
      if (isWanted && error instanceof KycProhibitedError) {
        kyc$.rejectionReason.set(error.reason);
        Kyc.setResult(resultOf('rejected'));
      }
    }
    // An answer doesn't count either when it was asked for somebody else.
    if (!isWanted) return;
    if (!Kyc.isLoading()) {
      verifiedSuccessActions.setApprovedAtSessionStart(Kyc.isVerified());
      if (Kyc.getStatus() === 'awaiting-dormancy-docs') dormancyReactivationActions.queue();
      return;
    }
    timer = setTimeout(() => void attempt(failures + 1), retryPause(failures, FIRST_RETRY_MS));
  };
  // Each question starts the service's quiz anew, which would make the one on display worthless. While the
  // verification is open it asks for itself.
  const begin = () => {
    if (!Kyc.isVerificationOpen()) void attempt(0);
    else if (Kyc.isLoading()) timer = setTimeout(begin, FIRST_RETRY_MS);
  };
  begin();
  return () => {
    isWanted = false;
    clearTimeout(timer);
  };
}

/** Keeps the identity status of whoever is logged in. For the root, once. */
export function usePostLoginKycCheck(): void {
  const router = useRouter();
  useEffect(() => Kyc.registerRouter(router), [router]);
  useEffect(() => {
    Kyc.registerFetcher(fetchKycResult);
    return watchKycStatusForDiffusion();
  }, []);

  // A sign-up asks for itself.
  const playerId = useValue(() =>
    authState.status.get() === AuthStatus.AUTHENTICATED && !kyc$.registrationInProgress.get()
      ? authState.playerId.get()
      : null,
  );
  useEffect(() => (playerId ? checkPlayer() : undefined), [playerId]);
}
