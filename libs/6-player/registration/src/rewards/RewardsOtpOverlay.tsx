/*
 * Checks the texted code and sends the member on to the step that fits the answer. The sheet hands
 * over the complete code, useVarantisRewardsOtp validates it, and flowActions.goToScreen supplies
 * the route. A duplicate leads to the existing-account screen, full details to the confirmation,
 * and incomplete ones to manual entry after a short notice. After a failure the sheet stays open
 * with its error.
 */
import { CodeSheet } from '@varantis/sign-up-journey/CodeSheet';
import { Locations, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import {
  closeOwnOverlay,
  type FieldId,
  flowActions,
  PATHS,
  registrationFlowState,
  registrationFormState,
} from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import { buildMissingFieldsList } from '../fields/profileFields';
import { MISSING } from '../prove/prefill';
import { useVarantisRewardsOtp } from './rewardsOtp';

/** Time to read the notice behind the sheet. */
const NOTICE_MS = 1500;

/**
 * Names the fields that have errors; when there are none, a general alert asks for the details
 * instead.
 */
function showWhatIsMissing(): void {
  const fields = Object.keys(registrationFormState.errors.peek()) as FieldId[];
  flowActions.showFieldErrorNotice(
    fields.length > 0
      ? { type: 'error', fields: buildMissingFieldsList(fields), message: MISSING, icon: 'icon_ui_error' }
      : {
          type: 'alert',
          message: MISSING,
          subMessage: 'Please fill out your information below',
          icon: 'icon_ui_warning',
        },
  );
}

/** The code that was sent to the member's phone. */
export function RewardsOtpOverlay() {
  const router = useRouter();
  const { error, isLoading, otpSent, requestVarantisRewardsOtp, validateVarantisRewardsOtp } = useVarantisRewardsOtp();
  const phone = useValue(registrationFlowState.context.rewardsObscuredPhone) ?? '';
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useImpression(() => trackFormFlow({ currentStep: Locations.REWARDS_OTP }));
  // Without this, a sheet unmounted during the wait would still run its delayed navigation.
  useEffect(() => () => clearTimeout(timer.current), []);

  // The route is pushed only if closeOwnOverlay reports true; a null route closes the sheet
  // without moving.
  const leaveFor = (route: string | null) => {
    if (closeOwnOverlay('rewards-otp') && route) router.push(route);
  };

  async function check(code: string) {
    const result = await validateVarantisRewardsOtp(code);
    if (result.outcome === 'duplicate') leaveFor(flowActions.goToScreen(PATHS.EXISTING_NATIONAL_ID));
    if (result.outcome !== 'success') return;
    if (result.route === PATHS.REWARDS_CONFIRM_IDENTITY) {
      flowActions.clearFieldErrorNotice();
      leaveFor(flowActions.goToScreen(result.route));
      return;
    }
    // Some details are missing. The flow moves to the new screen at once, but the sheet stays for
    // another 1500 ms before it closes and the router follows.
    flowActions.setManualRewardsConfirmIdentity(true);
    showWhatIsMissing();
    const route = flowActions.goToScreen(result.route);
    timer.current = setTimeout(() => leaveFor(route), NOTICE_MS);
  }

  return (
    <CodeSheet
      id="registration-rewards"
      title="Enter your code"
      mobileNumber={phone}
      error={error}
      isBusy={isLoading}
      hasCode={otpSent}
      onComplete={(code) => void check(code)}
      onResend={() => void requestVarantisRewardsOtp()}
      onClose={flowActions.closeOverlay}
    />
  );
}
