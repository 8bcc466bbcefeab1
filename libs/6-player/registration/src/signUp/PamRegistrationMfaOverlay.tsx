/*
 * Asks for the code that proves the mobile number and, once it is accepted, goes on to the sign-up
 * or to another route. The challenge, the sending error and what comes next are read from shared
 * state, while the check's error, the notice and the busy flag live in the component.
 */
import { CodeSheet } from '@varantis/sign-up-journey/CodeSheet';
import { OverlaySteps, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import {
  closeOwnOverlay,
  flowActions,
  ID,
  registrationFormState,
  registrationMfa$,
} from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { goOnByHand } from '../prove/prefill';
import { checkMfaCode, type MfaErrorKind, sendMfaCode } from '../prove/registrationMfa';
import { useSignUp } from './useSignUp';

const TOO_MANY = 'Too many attempts. Please try again later.';

const PAM_MFA_ERROR_MESSAGES: Readonly<Record<MfaErrorKind, string>> = {
  'invalid-code': 'Incorrect code. Please try again.',
  'too-many-attempts': TOO_MANY,
  'rate-limited': TOO_MANY,
  'service-error': 'Something went wrong. Please try again.',
};

/** The code that proves the player's number before their account is opened. */
export function PamRegistrationMfaOverlay() {
  const router = useRouter();
  const signUp = useSignUp();
  const { challenge, pushError, next } = useValue(registrationMfa$);
  const mobileNumber = useValue(registrationFormState.values[ID.MOBILE]) ?? '';
  const [checkError, setCheckError] = useState<MfaErrorKind | null>(null);
  const [notice, setNotice] = useState<string | null>(null);
  const [isBusy, setIsBusy] = useState(false);
  useImpression(() => trackFormFlow({ currentStep: OverlaySteps.PAM_MFA }));

  // Checking and resending both pass through here, so each starts by clearing the last message.
  // The work must resolve, since the busy flag falls only after that.
  async function run(work: () => Promise<void>) {
    setNotice(null);
    setCheckError(null);
    setIsBusy(true);
    await work();
    setIsBusy(false);
  }

  const check = (code: string) =>
    run(async () => {
      if (!challenge) return;
      const error = await checkMfaCode(challenge, code);
      // An error keeps the sheet open. When closeOwnOverlay returns false the run ends, with
      // neither sign-up nor navigation.
      if (error) setCheckError(error);
      else if (!closeOwnOverlay('pam-registration-mfa')) return;
      else if (next === 'sign-up') void signUp();
      else router.push(goOnByHand());
    });

  const resend = () =>
    run(async () => {
      await sendMfaCode();
      // Peeks at the store because the pushError read while rendering dates from before this
      // request.
      if (!registrationMfa$.pushError.peek()) setNotice('A new code is on its way.');
    });

  // The check's error goes first. A new run clears it but not pushError, which stays until the
  // store changes.
  const error = checkError ?? pushError;
  return (
    <CodeSheet
      id="registration-pam-mfa"
      title="Verify your phone"
      mobileNumber={mobileNumber}
      error={error && PAM_MFA_ERROR_MESSAGES[error]}
      notice={notice}
      isBusy={isBusy}
      hasCode={challenge !== null}
      onComplete={(code) => void check(code)}
      onResend={() => void resend()}
      onClose={flowActions.closeOverlay}
    />
  );
}
