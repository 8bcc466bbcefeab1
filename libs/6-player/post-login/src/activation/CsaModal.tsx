import { useValue } from '@varantis/state';
import { Layer, LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Loading } from '@varantis/ui/Loading';
import { Overlay } from '@varantis/ui/Overlay';
import { useState, type ComponentType } from 'react';
import { View } from 'react-native';
import { useBackOnWeb } from '../views/useBackOnWeb';
import { useWindowLook } from '../views/useWindowLook';
import { dismissCsaToStayInCurrentJurisdiction } from './csaService';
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

const STEPS: Record<CsaStep, ComponentType<StepProps>> = {
  welcome: CsaWelcomeView,
  welcome_back: CsaWelcomeBackView,
  gender: CsaGenderView,
  pr_residency: CsaPrResidencyView,
  pr_marital: CsaPrMaritalView,
  terms: CsaTermsView,
  success: CsaSuccessView,
};

/** Takes every touch while the player is moved. */
const CsaLoadingOverlay = () => (
  <Layer active zIndex={LAYER_Z_INDEX.notice}>
    <View
      role="progressbar"
      accessibilityLabel="Loading"
      className="flex-1 items-center justify-center"
      style={{ backgroundColor: 'rgba(12, 12, 14, 0.55)' }}
    >
      {/* Over the texts of the step the dots alone could not be made out. */}
      <View className="rounded-lg bg-bg-default p-lg">
        <Loading type="dots" size="lg" />
      </View>
    </View>
  </Layer>
);

/** Opens an account in another state, or moves the player to the one they have there. */
export function CsaModal() {
  const { visible, isLoading, step, errorKind, targetJurisdiction } = useValue(csa$);
  const complete = useCsaCompletion();
  const look = useWindowLook();
  // The last step stays in sight while the window leaves.
  const target = targetJurisdiction ?? '';
  const [shown, setShown] = useState({ step, errorKind, target });
  if (visible && (shown.step !== step || shown.errorKind !== errorKind || shown.target !== target)) {
    setShown({ step, errorKind, target });
  }
  const Step = shown.step && STEPS[shown.step];

  function leave() {
    if (errorKind) dismissCsaError();
    else if (step === 'success') csaActions.close();
    else dismissCsaToStayInCurrentJurisdiction();
  }

  // Nobody leaves in the middle of a move.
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
