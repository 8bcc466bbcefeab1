/*
 * Shows the journey to an account in another state as one window, whose content follows the shared
 * store. The store names the step or the error, the window picks the view for it, and the view
 * hands back control through its completion callback. While a move is under way, a cover lies over
 * the window, and its button, which appears when the answer is late, is the way out. Closing the
 * window means something different for an error, for a finished journey and for an offer that is
 * turned down.
 */
import { getCurrentJurisdiction, toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { useIsLate } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Layer, LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Loading } from '@varantis/ui/Loading';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useState, type ComponentType } from 'react';
import { View } from 'react-native';
import { useBackOnWeb } from '../views/useBackOnWeb';
import { useWindowLook } from '../views/useWindowLook';
import { dismissCsaToStayInCurrentJurisdiction, hasArrived, leaveCsaMove } from './csaService';
import { csa$, csaActions } from './csaStore';
import type { CsaStep } from './journeySteps';
import {
  CsaErrorView,
  CsaGenderView,
  CsaPrMaritalView,
  CsaPrResidencyView,
  CsaSuccessView,
  CsaTermsView,
  CsaWelcomeBackView,
  CsaWelcomeView,
  dismissCsaError,
  type StepProps,
} from './steps';
import { useCsaCompletion } from './useCsaCompletion';

/**
 * The Record type demands a view for each step, so a new step doesn't compile until it has one
 * here. As all views take the same props, the window needs no knowledge of the single steps.
 */
const STEPS: Record<CsaStep, ComponentType<StepProps>> = {
  welcome: CsaWelcomeView,
  welcome_back: CsaWelcomeBackView,
  gender: CsaGenderView,
  pr_residency: CsaPrResidencyView,
  pr_marital: CsaPrMaritalView,
  terms: CsaTermsView,
  success: CsaSuccessView,
};

/** Takes every touch while the player is moved, and lets whoever gets no answer go. */
function CsaLoadingOverlay() {
  const isLate = useIsLate(true);
  // Without a target in the store, the text names the current state; the empty string merely keeps
  // the type a string.
  const target = useValue(csa$.targetJurisdiction) ?? getCurrentJurisdiction()?.jurisdictionCode ?? '';
  // Decides both the text and the button: once the login stands in the target state, what is left
  // is the identity check, so the player can put that off instead of the login.
  const isThere = useValue(hasArrived);
  const account = `your ${toJurisdictionDisplayName(target)} account`;
  return (
    <Layer active zIndex={LAYER_Z_INDEX.notice}>
      <View className="flex-1 items-center justify-center p-lg" style={{ backgroundColor: 'rgba(12, 12, 14, 0.55)' }}>
        {/* Over the texts of the step the dots alone could not be made out. */}
        <View className="max-w-sm items-center gap-md rounded-lg bg-bg-default p-lg">
          <View role="progressbar" accessibilityLabel="Loading">
            <Loading type="dots" size="lg" />
          </View>
          {isLate && (
            <>
              <Body size="md" className="text-center" accessibilityLiveRegion="polite">
                {isThere
                  ? `You are logged in to ${account}. We’re still waiting for the check of your identity.`
                  : `No answer has come yet. We’re finding out whether ${account} is ready. You can also log in to it later.`}
              </Body>
              <Button fluid type="secondary" text={isThere ? 'Verify Later' : 'Log In Later'} onPress={leaveCsaMove} />
            </>
          )}
        </View>
      </View>
    </Layer>
  );
}

/** Opens an account in another state, or moves the player to the one they have there. */
export function CsaModal() {
  const { visible, isLoading, step, errorKind, targetJurisdiction } = useValue(csa$);
  const complete = useCsaCompletion();
  const look = useWindowLook();
  // The last step stays in sight while the window leaves.
  const target = targetJurisdiction ?? '';
  // A copy of what was last shown while the window was visible. The store may clear its step on
  // closing, and drawing from the store directly would then empty the window before it is gone.
  const [shown, setShown] = useState({ step, errorKind, target });
  // Setting state during render makes React render again at once, before the outdated step is
  // painted. The comparison is what ends this: after the update the copy equals the store, so the
  // condition is false. A further field in the copy has to be compared here too.
  if (visible && (shown.step !== step || shown.errorKind !== errorKind || shown.target !== target)) {
    setShown({ step, errorKind, target });
  }
  const Step = shown.step && STEPS[shown.step];

  // The order matters, because a step can still be set beneath an error: with an error at "terms",
  // closing dismisses the error and doesn't cancel the journey. After "success" there is nothing
  // left to decline, so the store is just closed. In the remaining cases closing counts as the
  // choice to stay, which is also reported as a cancellation.
  function leave() {
    if (errorKind) dismissCsaError();
    else if (step === 'success') csaActions.close();
    else dismissCsaToStayInCurrentJurisdiction();
  }

  // Only the cover's own button leaves a move that is under way.
  useBackOnWeb(isLoading);

  return (
    <>
      <Overlay
        open={visible}
        {...look}
        scrollable={false}
        zIndex={LAYER_Z_INDEX.notice}
        stayOpen={isLoading}
        canInteractWithBackground={false}
        accessibilityLabel="Your account in another state"
        dataQa="csa-modal"
        onOpenChange={leave}
      >
        {shown.errorKind ? (
          <CsaErrorView errorKind={shown.errorKind} />
        ) : (
          Step && <Step key={shown.step} target={shown.target} onComplete={() => void complete()} />
        )}
      </Overlay>
      {isLoading && <CsaLoadingOverlay />}
    </>
  );
}
