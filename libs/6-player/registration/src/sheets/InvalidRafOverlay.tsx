/*
 * Tells the player that the Refer a Friend promotion is no longer available and lets them go on
 * registering without it. Showing the sheet and leaving it are both reported under the same
 * location.
 */
import { CtaTexts, Locations, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { Body } from '@varantis/ui/Typography';

/** The link came from a friend, and its offer is over. */
export function InvalidRafOverlay() {
  useImpression(() => trackFormFlow({ currentStep: Locations.INVALID_RAF }));
  // Serves the button and the sheet's own closing, so dismissing the sheet also counts as
  // CONTINUE_REGISTERING. Nothing else has to happen for registration to go on: the overlay just
  // goes away.
  const close = () => {
    trackCTAClick({ ctaText: CtaTexts.CONTINUE_REGISTERING, location: Locations.INVALID_RAF });
    flowActions.closeOverlay();
  };
  return (
    <SheetOverlay
      open
      showClose
      ctaInline={false}
      textAlign="center"
      headerDivider="sm"
      onOpenChange={(isOpen) => !isOpen && close()}
      content={{
        title: 'Referral bonus is unavailable',
        body: (
          <Body size="md" className="text-center" testID="registration-invalid-raf-body">
            This Refer a Friend promotion is no longer available.
          </Body>
        ),
        primaryCta: 'Continue Registration',
        primaryButton: { onPress: close },
        ids: { ctas: { primary: { testID: 'registration-invalid-raf-continue' } } },
      }}
    />
  );
}
