import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { KycResult } from '@varantis/core-kyc/store';
import { playerScope } from '@varantis/platform';
import { useRouter } from 'expo-router';
import { useCallback } from 'react';
import {
  reportJourneyError,
  reportJourneyEvent,
  trackVerificationEkycCompleted,
  trackVerificationEkycStarted,
} from '@varantis/sign-up-journey/analytics';
import type { ExitRouter } from '../exits/exits';
import { flowActions, kycActions, restrictedAccountOverlay } from '@varantis/sign-up-journey/flow';
import { verifiedSuccessActions } from '../success/verifiedSuccess';
import { joinKycResult } from './fetchKycResult';
import { postKYC } from './kycApi';
import { KycProhibitedError } from './kycErrors';
import { applyKycResultToStore, navigateByKycResult } from './navigateByKycResult';

type KycEntryContext = 'registration' | 'account';

/** Nothing when it failed, when the player has left, or when the account is restricted, of which a sheet tells who waits. */
export type KycEntry = (entryContext: KycEntryContext, isWaiting: () => boolean) => Promise<KycResult | null>;

async function enter(
  router: ExitRouter,
  entryContext: KycEntryContext,
  isWaiting: () => boolean,
): Promise<KycResult | null> {
  const player = playerScope.mark();
  kycActions.setEntryContext(entryContext);
  const isNewAccount = entryContext === 'registration';
  if (!isNewAccount) kycActions.setCaptureContext({ type: 'standard' });
  else trackVerificationEkycStarted();

  const metric = 'kyc_entry';
  let result: KycResult;
  try {
    // An account that has just been opened can't have been paused.
    result = await (isNewAccount ? postKYC() : joinKycResult());
  } catch (error) {
    if (!playerScope.isCurrent(player)) return null;
    if (error instanceof KycProhibitedError) {
      const context = { entryContext, reason: error.reason };
      reportJourneyEvent({ metric, result: 'Failed-BusinessRules', context });
      // The sheet would stay for whoever opens these screens next.
      if (isWaiting()) flowActions.showOverlay(restrictedAccountOverlay(error.reason));
      return null;
    }
    reportJourneyError(error instanceof Error ? error : new Error(String(error)), {
      metric,
      context: { entryContext },
    });
    return null;
  }
  if (!playerScope.isCurrent(player)) return null;
  reportJourneyEvent({ metric, result: 'Success', context: { entryContext } });
  if (isNewAccount) {
    const { status, kycResolutionType } = result;
    trackVerificationEkycCompleted({ verificationSuccess: status === 'approved', kycResolutionType });
  }

  applyKycResultToStore(result, getCurrentJurisdiction()?.jurisdictionCode);
  verifiedSuccessActions.setApprovedAtSessionStart(result.status === 'approved');
  if (isNewAccount && isWaiting()) await navigateByKycResult(router, result, isWaiting);
  return result;
}

/**
 * The way into verification: asks where the player stands. After a sign-up it also leads to the next
 * screen if the player still waits, and then rejects when the device check failed; otherwise the caller moves on.
 */
export function useKycEntry(): KycEntry {
  const router = useRouter();
  return useCallback((entryContext, isWaiting) => enter(router, entryContext, isWaiting), [router]);
}
