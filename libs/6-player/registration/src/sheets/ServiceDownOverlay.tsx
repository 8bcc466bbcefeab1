import { useImpression } from '../analytics/impressions';
import { trackCTAClick, trackFormFlow } from '../analytics/registrationEvents';
import { CtaTexts, Locations } from '../analytics/vocabulary';
import { flowActions } from '../flow/flowActions';
import { SheetOverlay } from '../layout/SheetOverlay';

/** What the player entered could not be checked. Pressing "Continue" asks again. */
export function ServiceDownOverlay() {
  useImpression(() => trackFormFlow({ currentStep: Locations.SERVICE_DOWN }));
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
