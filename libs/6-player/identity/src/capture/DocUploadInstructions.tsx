/*
 * Introduces the identity check and reports that it was shown, then starts the capture when the
 * player presses the button. The press is tracked first, then the shared `kyc$` state is prepared
 * through `kycActions`, and only then is the consent route handed back to `useStepAction`. What is
 * reported depends on the kind of verification that is current at that moment.
 */
import { Button } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import {
  DOC_UPLOAD_COMPONENT,
  DocUploadSteps,
  trackCTAClick,
  trackFormFlow,
  trackVerificationDocumentStarted,
  trackVerificationFlow,
  useImpression,
} from '@varantis/sign-up-journey/analytics';
import { getIssuer, kyc$, kycActions, resolveScreenName, setCurrentScreenName } from '@varantis/sign-up-journey/flow';
import { currentRegisteredState, currentVerifyType } from '../verification/verifyContext';
import { type KycPromo, KycPromoBanner, KycStepCard, useStepAction } from '@varantis/sign-up-journey/views';
import { CaptureScreen } from './CaptureScreen';
import { captureRoute } from './captureRoute';

interface DocUploadInstructionsProps {
  /**
   * Independent of `notice`: with both, the notice stands above the promo.
   */
  promo?: KycPromo;
  /** Why the player sees this although they have taken pictures before. */
  notice?: string;
}

/**
 * Kept outside the component and given to `useImpression`; it reads the verification's kind and
 * the registered state when it is called, not when the screen renders.
 */
function reportShown(): void {
  const verifyType = currentVerifyType();
  // A `tethered` check has a step name of its own and sends no `verifyType`; the others share "doc
  // upload" and are told apart by their type.
  if (verifyType === 'tethered') trackVerificationFlow({ verifyStep: 'take id picture and selfie' });
  else trackVerificationFlow({ verifyStep: 'doc upload', verifyType });
  trackFormFlow({ currentStep: DocUploadSteps.INSTRUCTIONS, component: DOC_UPLOAD_COMPONENT });
  setCurrentScreenName(resolveScreenName({ captureStep: 'instructions' }));
  trackVerificationDocumentStarted({ registeredState: currentRegisteredState() });
}

/** What the player needs, before the camera opens. */
export function DocUploadInstructions({ promo, notice }: DocUploadInstructionsProps) {
  useImpression(reportShown);
  // Runs on the press. State has to be set before the route is returned, so that the next screen
  // finds it in place.
  const { submit } = useStepAction(() => {
    trackCTAClick({
      ctaText: 'start verification',
      location: DocUploadSteps.INSTRUCTIONS,
      component: DOC_UPLOAD_COMPONENT,
    });
    // An extra document that was asked for before is settled: these pictures don't belong to it.
    if (kyc$.captureContext.type.peek() === 'adhoc') kycActions.setCaptureContext({ type: 'standard' });
    // Set here and not on mount: a player who only reads the instructions has no capture in
    // progress.
    kycActions.setCaptureInProgress(true);
    return captureRoute('consent');
  });
  // The button is part of the content and not of `actions`, so it follows the cards directly
  // instead of being pushed to the bottom.
  return (
    <CaptureScreen
      title="Verify your identity"
      titleTestID="kyc-doc-upload-intro-heading"
      subtitle={`${getIssuer()} regulations require an identity check before you continue. We've made it quick and easy.`}
      showResponsibleGamingFooter
    >
      {notice ? <Callout announce status="alert" title={notice} showDescription={false} showDismiss={false} /> : null}
      {promo && <KycPromoBanner {...promo} />}
      <KycStepCard
        icon="icon_ui_id"
        title="Take a picture of your ID"
        subtitle={`Driver's license, ${getIssuer()} ID or passport accepted`}
      />
      <KycStepCard icon="icon_ui_person" title="Take a selfie" subtitle="To match your face to your ID" />
      <Button
        fluid
        size="lg"
        text="Start verification"
        testID="kyc-doc-upload-start-verification"
        onPress={() => void submit()}
      />
    </CaptureScreen>
  );
}
