/*
 * Runs the look-up of a player by phone: request a code, check it, then fill in the form or let
 * the player type. `submitFindInfo` starts it and opens the code sheet, and `validateOtp` finishes
 * it and returns the next route. Loading flags and errors belong to one hook instance, while the
 * send count, `proveInitialError$` and the stores are shared between instances. A refusal that
 * comes as a value goes to `reportRefusal`, and a thrown error goes to `reportNoAnswer`.
 */
import { useVrnPamMfaAtRegistrationFlag } from '@varantis/feature-flags';
import {
  Locations,
  reportRegistrationJourney,
  startRegistrationJourney,
  trackOneTimePasscode,
  trackPiiLookup,
  trackRegistrationError,
  trackRegistrationErrorLegacy,
  trackVerificationPhoneCodeSent,
} from '@varantis/sign-up-journey/analytics';
import {
  flowActions,
  hasMfaCompleted$,
  ID,
  isOverlayShown,
  registrationFlowState,
  registrationFormState,
  registrationMfa$,
} from '@varantis/sign-up-journey/flow';
import { withTimeout } from '@varantis/platform';
import { observable } from '@varantis/state';
import { useState } from 'react';
import { classifyProfile } from '../fields/profileFields';
import { CHECK_LIMIT_MS } from '../validation/checkUniqueness';
import { getOtpErrorMessage } from './otpMessages';
import { applyProfile, forgetFoundDetails, goOnByHand } from './prefill';
import { type GatewayError, type OtpRequestAnswer, requestProveOtp, validateProveOtp } from './proveApi';
import { submitWithMfa } from './registrationMfa';

type RequestReason = 'invalid-phone' | 'rate-limited' | 'service-error';
type RequestOutcome = { success: true } | { success: false; reason: RequestReason };

const TOO_MANY_CODES = 50;
/**
 * A code without an entry gives undefined, which `requestOtp` turns into 'service-error'.
 */
const REQUEST_REASONS: Record<number, RequestReason | undefined> = {
  30: 'invalid-phone',
  [TOO_MANY_CODES]: 'rate-limited',
  100: 'service-error',
  999: 'service-error',
  1000: 'service-error',
};
/** The code was wrong, too old, or asked for too often. */
const EXPECTED_VALIDATION_CODES = [20, 31, 50, 60];
/** The code was right, and still nothing is known about the player. */
const NO_DATA = 10;
const errorLocation = Locations.PROVE_2FA;

/**
 * Kept at module level, so that a resend from another component using the hook continues the same
 * count.
 */
let sendCount = 0;

const resetOtpSendCount = (): void => {
  sendCount = 0;
};
/** How often a new code was asked for since the step was last submitted. */
const getOtpResendCount = (): number => Math.max(0, sendCount - 1);

/** Why the sheet opens although no code was sent. */
export const proveInitialError$ = observable<string | null>(null);

/**
 * Joins phone and birthday into one key, such as '+16015550134|04/12/1990'. Changing either one
 * makes the earlier look-up stale.
 */
const readEntry = (): string =>
  [ID.MOBILE, ID.DOB].map((id) => registrationFormState.values[id].peek() ?? '').join('|');

/** Whoever comes by again to correct another step keeps the details that they have confirmed or typed. */
function isSettled(): boolean {
  // A changed phone or birthday needs a new look-up, however complete the form is.
  if (registrationMfa$.lookedUp.peek() !== readEntry()) return false;
  const { completeness } = classifyProfile(registrationFormState.values.peek());
  // An incomplete form is settled too once `proveNotMe` is set, so that player is not sent another
  // code.
  return completeness === 'complete' || registrationFlowState.context.proveNotMe.peek();
}

const readPhoneNumber = () => registrationFormState.values[ID.MOBILE].peek() ?? '';

interface Refusal extends GatewayError {
  /** Refused as a whole, in place of an answer that says so. */
  isListed: boolean;
}

export function refusalOf({ errors, errorCode, errorMessage }: OtpRequestAnswer): Refusal | null {
  const [first] = errors ?? [];
  // The list wins over `errorCode`, and its first entry speaks for the rest: codes 20 and 31
  // together are handled as 20.
  if (first) return { ...first, isListed: true };
  // An `errorCode` of 0 counts as no refusal, just like a missing one.
  return errorCode ? { code: errorCode, message: errorMessage ?? undefined, isListed: false } : null;
}

export function reportRefusal(
  metric: string,
  startedAt: number,
  refusal: Refusal,
  options: { isExpected: boolean; isInvalidPhone?: boolean; errorLocation?: string },
): void {
  const { isExpected, isInvalidPhone = false, errorLocation = Locations.PROVE_2FA } = options;
  const { isListed } = refusal;
  const code = refusal.code ?? undefined;
  // `||` also replaces an empty message, so the reports have some text.
  const errorMessage = refusal.message || 'Error requesting prove otp';
  // An error object is attached just for a listed refusal. Expected ones are filed under business
  // rules, apart from real failures.
  reportRegistrationJourney(
    metric,
    isExpected ? 'Failed-BusinessRules' : 'Failed-UnexpectedError',
    startedAt,
    isListed ? new Error(errorMessage) : undefined,
    code === undefined ? {} : { errorCode: code },
  );
  trackRegistrationError({
    errorCategory: isInvalidPhone ? 'user_validation' : 'system_failure',
    errorField: 'none',
    errorType: isInvalidPhone ? 'invalid_phone' : 'mfa',
    errorCode: String(code ?? 'none'),
    errorMessage,
    errorLocation,
  });
  trackRegistrationErrorLegacy({ errorLocation, errorCode: code, errorMessage, errorType: 'backend' });
}

export function reportNoAnswer(
  metric: string,
  startedAt: number,
  error: unknown,
  errorLocation: string = Locations.PROVE_2FA,
): void {
  // Something thrown that is not an `Error`, or has no message, gets the general text.
  const errorMessage = (error instanceof Error && error.message) || 'OTP request failed';
  reportRegistrationJourney(metric, 'Failed-UnexpectedError', startedAt, error);
  trackRegistrationError({
    errorCategory: 'system_failure',
    errorField: 'none',
    errorType: 'mfa',
    errorCode: 'none',
    errorMessage,
    errorLocation,
  });
  trackRegistrationErrorLegacy({ errorLocation, errorMessage, errorType: 'system' });
}

/** The look-up of a player's details by their phone, which a code proves to be theirs. */
export function useProveOtp() {
  const [isRequesting, setIsRequesting] = useState(false);
  const [isValidating, setIsValidating] = useState(false);
  const [otpSent, setOtpSent] = useState(false);
  const [otpError, setOtpError] = useState<string | null>(null);
  const asksForAccountCode = useVrnPamMfaAtRegistrationFlag();

  async function requestOtp(): Promise<RequestOutcome> {
    const metric = 'prove_otp_request';
    const phoneNumber = readPhoneNumber();
    setIsRequesting(true);
    setOtpError(null);
    const startedAt = startRegistrationJourney();
    trackOneTimePasscode({ status: 'requested', location: errorLocation });
    try {
      // The time limit keeps the step from waiting endlessly on a slow service.
      const refusal = refusalOf(await withTimeout(requestProveOtp({ phoneNumber }), CHECK_LIMIT_MS));
      if (refusal) {
        // `Number` makes '50' and 50 alike. 'http.503' becomes NaN and finds no reason.
        const reason = REQUEST_REASONS[Number(refusal.code)];
        reportRefusal(metric, startedAt, refusal, {
          isExpected: reason === 'invalid-phone' || reason === 'rate-limited',
          isInvalidPhone: reason === 'invalid-phone' && !refusal.isListed,
        });
        setOtpError(getOtpErrorMessage(refusal.code));
        const isTold = reason === 'rate-limited' || !refusal.isListed;
        // Within an ordinary answer the known reason is returned: 30 gives 'invalid-phone'. From a
        // listed refusal just 'rate-limited' gets through, so a listed 30 gives 'service-error'.
        return { success: false, reason: (isTold && reason) || 'service-error' };
      }
      trackOneTimePasscode({ status: 'received', location: errorLocation });
      // Counted before reporting, because the resend count is one less: the first code reports 0,
      // the second 1.
      sendCount += 1;
      trackVerificationPhoneCodeSent({ phoneNumberMasked: phoneNumber, resendCount: getOtpResendCount() });
      reportRegistrationJourney(metric, 'Success', startedAt);
      // A code is on its way, so the reason for an earlier opening without one no longer holds.
      proveInitialError$.set(null);
      setOtpSent(true);
      return { success: true };
    } catch (error) {
      reportNoAnswer(metric, startedAt, error);
      setOtpError(getOtpErrorMessage());
      return { success: false, reason: 'service-error' };
    } finally {
      setIsRequesting(false);
    }
  }

  /** Returns the route to go on to, or nothing while the player is being told why not. */
  async function continueByHand(): Promise<string | null> {
    // With the flag off no account code is asked for, so that check is marked as done and the
    // player goes straight to the details.
    if (!asksForAccountCode) {
      hasMfaCompleted$.set(true);
      return goOnByHand();
    }
    // Opens the sheet for the account code. The null keeps the player on this step meanwhile.
    await submitWithMfa();
    return null;
  }

  async function submitFindInfo(): Promise<string | null> {
    // Must come before the clean-up below, which would remove the details that make the entry
    // settled.
    if (isSettled()) return flowActions.nextScreen();
    forgetFoundDetails();
    // A new submission starts a new count, so its first code is not reported as a resend.
    resetOtpSendCount();
    trackPiiLookup({ location: errorLocation });
    const outcome = await requestOtp();
    // A sent code clears both manual flags, which an earlier round by hand may have left set.
    if (outcome.success) {
      flowActions.setManualProve(false);
      // Being rate-limited still opens the sheet, with the reason set beforehand. The other
      // failures go on by hand and do not reach the overlay below.
      flowActions.setManualProveConfirmIdentity(false);
    } else if (outcome.reason === 'rate-limited') proveInitialError$.set(getOtpErrorMessage(TOO_MANY_CODES));
    else return continueByHand();
    flowActions.showOverlay({ kind: 'prove-2fa' });
    return null;
  }

  /** Returns the route to go on to, or nothing when the code was refused or the player has left its sheet. */
  async function validateOtp(otp: string): Promise<string | null> {
    const metric = 'prove_otp_validate';
    const dob = registrationFormState.values[ID.DOB].peek() ?? '';
    setIsValidating(true);
    setOtpError(null);
    const startedAt = startRegistrationJourney();
    try {
      const answer = await withTimeout(validateProveOtp({ phoneNumber: readPhoneNumber(), dob, otp }), CHECK_LIMIT_MS);
      // The player may close the sheet while the check runs. The answer is then dropped before it
      // can change the form or move them on.
      if (!isOverlayShown('prove-2fa')) return null;
      const refusal = refusalOf(answer);
      // `NO_DATA` passes as a success, since the code itself was right. The answer then has no
      // profile, and `applyProfile` leads on to typing the details.
      if (refusal && Number(refusal.code) !== NO_DATA) {
        const isExpected = EXPECTED_VALIDATION_CODES.includes(Number(refusal.code));
        reportRefusal(metric, startedAt, refusal, { isExpected });
        setOtpError(getOtpErrorMessage(refusal.code));
        return null;
      }
      reportRegistrationJourney(metric, 'Success', startedAt);
      // Remembered for `isSettled`, so that returning with the same phone and birthday need not
      // repeat the look-up.
      registrationMfa$.lookedUp.set(readEntry());
      hasMfaCompleted$.set(true);
      // Checked before the profile is applied, so the details of an existing account are not
      // written into the form.
      if (answer.isDuplicate) {
        const { maskedEmail, maskedPhone } = answer;
        return flowActions.showExistingNationalId({ maskedEmail, maskedPhone: maskedPhone ?? undefined });
      }
      // The `await` keeps a failure while filling in the form inside this `try`, where it is
      // reported and shown.
      return await applyProfile(answer.profile);
    } catch (error) {
      reportNoAnswer(metric, startedAt, error);
      setOtpError(getOtpErrorMessage());
      return null;
    } finally {
      setIsValidating(false);
    }
  }

  // Clears this instance's state alone. The send count and `proveInitialError$` stay as they are.
  function reset(): void {
    setOtpError(null);
    setIsRequesting(false);
    setIsValidating(false);
    setOtpSent(false);
  }

  return {
    requestOtp,
    validateOtp,
    submitFindInfo,
    isRequesting,
    isValidating,
    otpSent,
    otpError,
    clearError: () => setOtpError(null),
    reset,
  };
}
