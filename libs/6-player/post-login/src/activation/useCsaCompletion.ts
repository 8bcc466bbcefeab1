/*
 * Takes an activation from the press to its outcome. The entry point picks one of two service
 * calls, and the player's status then leads to a prompt, to verification or to a closed sheet. A
 * failure goes through one handler that works out its kind and whether the session has to end. The
 * isWanted check made at the start travels along and is asked again before results are applied, so
 * an overtaken run leaves the later one alone.
 */
import { authService, authState, suspendSessionExpiredInterceptor } from '@varantis/core-auth';
import { Kyc } from '@varantis/core-kyc/store';
import { isForcedLogoutPending } from '@varantis/sign-up-journey/flow';
import { type KycEntry, useKycEntry } from '@varantis/identity/kyc';
import { verifiedSuccessActions } from '@varantis/identity/success';
import { loginPrefillUsername$, unfinishedLoginUsername$ } from '@varantis/login';
import { useCallback } from 'react';
import { trackCsaError, trackCsaJourneyCompleted, trackCsaManualReviewStarted } from './csaAnalytics';
import { completeCsaActivation, completeOfflineCsaActivation, CsaServiceError } from './csaService';
import { csa$, csaActions } from './csaStore';
import { getCsaKycPrompt, shouldHandOffToKycVerification } from './kycPrompt';

/** Tells the player what their new account still asks of them, if anything. */
async function showWhatIsLeft(enterKyc: KycEntry, isWanted: () => boolean): Promise<void> {
  // When the entry brings back no status, the stored one decides.
  const status = (await enterKyc('account', isWanted))?.status ?? Kyc.getStatus();
  if (!isWanted()) return;
  const prompt = getCsaKycPrompt(status);
  // The sheet about a restricted account is drawn by the screens of verification alone.
  const isHandedOff = !prompt && (shouldHandOffToKycVerification(status) || isForcedLogoutPending());
  // A prompt outranks a hand-off. With no prompt but a forced logout pending, the arguments are
  // undefined and true.
  trackCsaJourneyCompleted(prompt?.variant, prompt !== null || isHandedOff);
  if (prompt) {
    csaActions.showPrompt(prompt);
    if (prompt.variant === 'pending-review') trackCsaManualReviewStarted();
    return;
  }
  csaActions.close();
  if (isHandedOff) Kyc.openVerification();
}

/** An unanswered hand-off may have ended the session or not. */
async function checkSession(): Promise<void> {
  const resume = suspendSessionExpiredInterceptor();
  await authService.refreshUser().finally(resume);
}

async function fail(error: unknown, username: string | undefined, isWanted: () => boolean): Promise<void> {
  const { entryPoint, flowType, step } = csa$.peek();
  // An error of another class carries no kind, so the flow decides: 'return' gives 'login',
  // everything else 'register'.
  const kind = error instanceof CsaServiceError ? error.kind : flowType === 'return' ? 'login' : 'register';
  trackCsaError(kind, step ?? 'terms');
  csaActions.setErrorKind(kind);
  if (kind === 'logout') await checkSession();
  // With a session token still there, the player stays logged in and sees only the error.
  if (!isWanted() || authState.sessionToken.peek()) return;
  if (entryPoint === 'login') {
    csaActions.forgetPendingLogin();
    loginPrefillUsername$.set(unfinishedLoginUsername$.peek());
    return;
  }
  // A failed logout is swallowed so that the two lines below still run.
  await authService.logout().catch(() => {});
  loginPrefillUsername$.set(username ?? null);
  csa$.isLoggedOut.set(true);
}

async function complete(enterKyc: KycEntry): Promise<void> {
  // A refused press returns before the try block, so its finally can't end the run that is under
  // way.
  if (!csaActions.tryBeginCompletion()) return;
  const isWanted = csaActions.markMove();
  const username = authState.user.peek()?.email;
  try {
    await (csa$.entryPoint.peek() === 'login' ? completeOfflineCsaActivation() : completeCsaActivation());
    if (!isWanted()) return;
    verifiedSuccessActions.markCsaCompleted();
    await showWhatIsLeft(enterKyc, isWanted);
  } catch (error) {
    if (isWanted()) await fail(error, username, isWanted);
  } finally {
    if (isWanted()) csaActions.endCompletion();
  }
}

/** Opens the account and moves the player there. It never rejects, and further presses change nothing. */
export function useCsaCompletion(): () => Promise<void> {
  const enterKyc = useKycEntry();
  return useCallback(() => complete(enterKyc), [enterKyc]);
}
