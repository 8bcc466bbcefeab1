/*
 * Lets the player repeat a device check that failed. A press on the button makes a fresh pending
 * result and hands it to `navigateByKycResult`. If that succeeds the dialog is closed through the
 * flow's state; if it throws, the dialog stays and the button can be used again. Closing it by
 * hand leads home.
 */
import { useIsShown } from '@varantis/platform';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { exitToHome } from '../../exits/exits';
import { flowActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { navigateByKycResult } from '../../kyc/navigateByKycResult';
import { resultOf } from '../../kyc/resultOf';

/** Without an accepted device check the service says nothing more: the player tries again, or leaves. */
export function DeviceVerificationErrorOverlay() {
  const router = useRouter();
  const isShown = useIsShown();
  const [isTrying, setIsTrying] = useState(false);
  async function tryAgain() {
    setIsTrying(true);
    try {
      // The resolution type comes after the spread, so it wins over one that `resultOf` may have
      // set.
      const pending = { ...resultOf('device-verification'), kycResolutionType: 'device_required' };
      // Passed as a function, so that it tells whether this is still shown at the moment of
      // asking, not at the moment of the press.
      await navigateByKycResult(router, pending, () => isShown.current);
      // The player may have closed it meanwhile, and another may be in front.
      if (registrationFlowState.activeOverlay.peek()?.kind === 'device-verification-error') flowActions.closeOverlay();
    } catch {
      // Reset only after a failure. After a success the button keeps its loading state for as long
      // as the dialog is there.
      setIsTrying(false);
    }
  }
  return (
    <Overlay
      open
      type="modal"
      showClose
      ctaInline={false}
      onOpenChange={() => exitToHome(router)}
      content={{
        icon: { name: 'icon_ui_warning', size: 44, color: 'status-alert' },
        title: 'Something went wrong',
        primaryCta: 'Try Again',
        primaryButton: {
          size: 'lg',
          loading: isTrying,
          testID: 'registration-device-verification-error-try-again',
          onPress: () => void tryAgain(),
        },
      }}
    >
      <Body size="md" className="text-center" aria-live="polite">
        We had trouble verifying your information. Please try again or contact support for help.
      </Body>
    </Overlay>
  );
}
