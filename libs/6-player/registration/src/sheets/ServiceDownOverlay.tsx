/*
 * Tells the player that their information couldn't be verified and asks them to try again. The
 * sheet starts no new check itself: it reports the press and closes, which leaves the player where
 * they were.
 */
import { CtaTexts, Locations, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';

/** What the player entered could not be checked. Pressing "Continue" asks again. */
export function ServiceDownOverlay() {
  useImpression(() => trackFormFlow({ currentStep: Locations.SERVICE_DOWN }));
  // The sheet's own closing runs this too, so a dismissal is also reported as TRY_AGAIN.
  const close = () => {
    trackCTAClick({ ctaText: CtaTexts.TRY_AGAIN, location: Locations.SERVICE_DOWN });
    flowActions.closeOverlay();
  };
  return (
    <SheetOverlay
      open
      showClose={false}
      ctaInline={false}
      onOpenChange={(isOpen) => !isOpen && close()}
      content={{
        icon: { name: 'icon_ui_warning', size: 44, color: 'status-alert' },
        title: 'Something went wrong',
        body: "We're having trouble verifying your information. Please try again.",
        primaryCta: 'Try Again',
        primaryButton: { onPress: close },
        ids: { ctas: { primary: { testID: 'registration-service-down-try-again' } } },
      }}
    />
  );
}
