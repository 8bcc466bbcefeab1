/*
 * Asks for the code sent to the player's phone and moves on once it is accepted, or lets the
 * player type their details instead. useProveOtp does the requests; both ways forward yield a
 * route that goes through leaveFor.
 */
import { CodeSheet } from '@varantis/sign-up-journey/CodeSheet';
import { Locations, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { closeOwnOverlay, flowActions, ID, registrationFormState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { goOnByHand } from './prefill';
import { proveInitialError$, useProveOtp } from './useProveOtp';

/** The code that lets us fill in the player's details. */
export function Prove2FAOverlay() {
  const router = useRouter();
  const { requestOtp, validateOtp, isRequesting, isValidating, otpError } = useProveOtp();
  // An error from before the sheet opened means that there is no code to enter, so it also turns
  // hasCode off. A later otpError takes its place in the message.
  const initialError = useValue(proveInitialError$);
  const mobileNumber = useValue(registrationFormState.values[ID.MOBILE]) ?? '';
  const [notice, setNotice] = useState<string | null>(null);
  useImpression(() => trackFormFlow({ currentStep: Locations.PROVE_2FA }));

  // Without a route nothing is closed and the sheet stays for another try. The push also depends
  // on closeOwnOverlay succeeding for this very kind.
  const leaveFor = (route: string | null) => {
    if (route && closeOwnOverlay('prove-2fa')) router.push(route);
  };

  async function resend() {
    // Cleared before the request, so an earlier success isn't still on show if this one fails.
    setNotice(null);
    const { success } = await requestOtp();
    if (success) setNotice('A new code is on its way.');
  }

  return (
    <CodeSheet
      id="registration-prove-2fa"
      title="Enter your code"
      mobileNumber={mobileNumber}
      error={otpError ?? initialError}
      notice={notice}
      isBusy={isRequesting || isValidating}
      hasCode={initialError === null}
      onComplete={(code) => {
        setNotice(null);
        void validateOtp(code).then(leaveFor);
      }}
      onResend={() => void resend()}
      onClose={flowActions.closeOverlay}
    >
      <Button
        fluid
        type="minimal"
        text="Enter my details myself"
        testID="registration-prove-2fa-by-hand"
        disabled={isRequesting || isValidating}
        onPress={() => leaveFor(goOnByHand())}
      />
    </CodeSheet>
  );
}
