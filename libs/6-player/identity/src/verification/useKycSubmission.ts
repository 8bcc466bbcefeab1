/*
 * Runs one submission at a time for a verification screen and follows its result. The caller
 * passes the request as a function, so nothing is sent while an earlier one runs. A late result
 * still reaches the store if the player is the same, but moves no screen.
 */
import { useStillHere } from '@varantis/account-flow';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { KycResult } from '@varantis/core-kyc/store';
import { playerScope } from '@varantis/platform';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { flowActions, restrictedAccountOverlay } from '@varantis/sign-up-journey/flow';
import { KycProhibitedError } from '../kyc/kycErrors';
import { applyKycResultToStore, navigateByKycResult } from '../kyc/navigateByKycResult';

/** Sends what a screen has collected, once, and goes where the answer leads. */
export function useKycSubmission() {
  const router = useRouter();
  const askStillHere = useStillHere();
  // The ref changes at once, while the state waits for a render; a second tap in between is
  // stopped by the ref.
  const isRunning = useRef(false);
  const [isSubmitting, setIsSubmitting] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);

  async function send(call: () => Promise<KycResult>): Promise<void> {
    // Both marks are taken before the request, so that the answer is judged by the screen and
    // player that sent it.
    const isStillHere = askStillHere();
    const player = playerScope.mark();
    let result: KycResult;
    try {
      result = await call();
    } catch (error) {
      if (!isStillHere()) return;
      if (error instanceof KycProhibitedError) flowActions.showOverlay(restrictedAccountOverlay(error.reason));
      else setHasFailed(true);
      return;
    }
    // Of a failed device check a sheet tells: what was sent here has been accepted.
    if (isStillHere()) await navigateByKycResult(router, result, isStillHere).catch(() => {});
    else if (playerScope.isCurrent(player)) applyKycResultToStore(result, getCurrentJurisdiction()?.jurisdictionCode);
  }

  return {
    isSubmitting,
    hasFailed,
    async submit(call: () => Promise<KycResult>): Promise<void> {
      if (isRunning.current) return;
      isRunning.current = true;
      setIsSubmitting(true);
      setHasFailed(false);
      // A rejected request is caught inside send, so the lock is released and the player can try
      // again.
      await send(call);
      isRunning.current = false;
      setIsSubmitting(false);
    },
  };
}
