/*
 * Shows a modal for refused details and takes the player back to the screen of the first refused
 * field when they press the button or dismiss the modal. The refused fields come from the active
 * overlay in the flow state, and the journey's screens decide where each of them can be corrected.
 * The flow picks the route, the router follows it, and the field gets the focus last.
 */
import { CtaTexts, Locations, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import {
  type FieldId,
  flowActions,
  PATHS,
  registrationFlowState,
  screenConfigs,
  screens$,
} from '@varantis/sign-up-journey/flow';
import { Overlay } from '@varantis/ui/Overlay';
import { useRouter } from 'expo-router';
import { focusField } from '../fields/focusRegistry';
import { resolveFirstErroredField } from './resolveFirstErroredField';

function readFields(): FieldId[] {
  const overlay = registrationFlowState.activeOverlay.peek();
  // Gives an empty list when another overlay, or none, is active.
  return overlay?.kind === 'registration-inline-error' ? overlay.fields : [];
}

/** The account was refused for what the player entered: leads to the first field that is wrong. */
export function RegistrationInlineErrorOverlay() {
  const router = useRouter();
  useImpression(() => trackFormFlow({ currentStep: Locations.INLINE_ERROR }));

  function review() {
    trackCTAClick({ ctaText: CtaTexts.REVIEW_INFORMATION, location: Locations.INLINE_ERROR });
    // The list lives in the active overlay, so it has to be read before closeOverlay below.
    const fields = readFields();
    const screens = screens$.peek();
    let found = resolveFirstErroredField(fields, screens, screenConfigs);
    // The details were looked up, so no step has their fields yet.
    if (!found && screens.includes(PATHS.IDENTITY_REVIEW)) {
      flowActions.setManualProveConfirmIdentity(true);
      found = { field: fields[0]!, screenId: PATHS.DETAILS };
    }
    flowActions.closeOverlay();
    if (!found) return;
    const route = flowActions.goToScreen(found.screenId, 'back');
    if (route) router.dismissTo(route);
    // With an empty list the fallback's fields[0] is undefined despite the assertion. The player
    // then still reaches the details, only without a focused field.
    if (found.field) focusField(found.field, true);
  }

  return (
    <Overlay
      open
      type="modal"
      showClose={false}
      ctaInline={false}
      onOpenChange={(isOpen) => !isOpen && review()}
      content={{
        title: 'We were unable to create your account',
        body: 'There were some problems verifying your information. Please review your information and submit again.',
        primaryCta: 'Review Information',
        primaryButton: { onPress: review },
        ids: { ctas: { primary: { testID: 'registration-inline-error-review-information' } } },
      }}
    />
  );
}
