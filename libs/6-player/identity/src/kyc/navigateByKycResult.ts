import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Kyc, type KycResult } from '@varantis/core-kyc/store';
import { playerScope, waitForRouterReady } from '@varantis/platform';
import { exitAfterRegistrationInPlace, type ExitRouter, exitToHome } from '../exits/exits';
import { kycActions, mapAdhocRequestToCaptureDocs, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { shouldSkipVerifiedSuccess, verifiedSuccess$ } from '../success/verifiedSuccess';
import { resolveKycStatus } from './deviceVerification';
import { kycStatusToRoute, verificationPath } from './kycStatusToRoute';

/** Keeps the result, and what its screens need of it. */
export function applyKycResultToStore(result: KycResult, jurisdictionCode?: string | null): void {
  Kyc.setResult(result);
  kycActions.setCaptureGroup('verification');
  kycActions.setCaptureInProgress(false);
  if (result.status === 'awaiting-kba' && result.questions) {
    kycActions.setKbaQuestions(result.questions);
    kycActions.setKbaQuizExpiration(result.expiresAt);
  }
  const [request] = result.adhocDocRequests;
  // One request at a time: the answer to it brings the next.
  if (result.status === 'awaiting-adhoc-docs' && request) {
    kycActions.setCaptureContext({
      type: 'adhoc',
      requestId: request.id,
      documentTypes: mapAdhocRequestToCaptureDocs(request, jurisdictionCode ?? undefined),
    });
  }
}

/**
 * Every answer of the identity service ends here: it is kept, and the player gets the screen that it
 * asks for. Rejects when the device check failed, of which the player has been told; they stay where they are.
 * So does a player who has left meanwhile, as `isWanted` says: the check and the offer can take long.
 */
export async function navigateByKycResult(
  router: ExitRouter,
  incoming: KycResult,
  isWanted: () => boolean,
): Promise<void> {
  const player = playerScope.mark();
  const jurisdictionCode = getCurrentJurisdiction()?.jurisdictionCode;
  const result = (await resolveKycStatus(incoming.status, isWanted)) ?? incoming;
  if (!playerScope.isCurrent(player)) return;

  applyKycResultToStore(result, jurisdictionCode);
  if (!isWanted()) return;
  // The sheet with the player's details opens by itself, and verification has nothing more to ask.
  if (result.status === 'awaiting-reattest') return exitToHome(router);
  const route = kycStatusToRoute(result.status, jurisdictionCode, registrationFlowState.context.flowType.peek());
  await waitForRouterReady();
  if (result.status === 'approved') {
    // Whoever moved the phase first shows the screen.
    const isTaken = () => verifiedSuccess$.phase.peek() !== 'idle' || !playerScope.isCurrent(player) || !isWanted();
    if (isTaken()) return undefined;
    const isSkipped = await shouldSkipVerifiedSuccess();
    if (isTaken()) return undefined;
    if (isSkipped) return exitAfterRegistrationInPlace(router);
  }
  if (playerScope.isCurrent(player)) router.replace(verificationPath(route));
  return undefined;
}
