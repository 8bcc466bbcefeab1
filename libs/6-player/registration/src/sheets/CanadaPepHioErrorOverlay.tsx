/*
 * Tells a politically exposed person or the head of an international organization that no account
 * could be created, and offers two ways out: the support chat, or back to the information entered.
 * Both ways report a click and then close the overlay.
 */
import { OverlaySteps, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import liveChatService from '@varantis/live-chat';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

const location = OverlaySteps.PEP_HIO_ERROR;

/** Politically exposed persons can't open an account for now. */
export function CanadaPepHioErrorOverlay() {
  useImpression(() => trackFormFlow({ currentStep: location }));
  // Shared by the review button and the sheet's own closing, so reports can't tell the two apart:
  // each arrives as "review information".
  const review = () => {
    trackCTAClick({ ctaText: 'review information', location });
    flowActions.closeOverlay();
  };
  return (
    <SheetOverlay
      open
      showClose
      accessibilityLabel="We were unable to create your account."
      onOpenChange={(isOpen) => !isOpen && review()}
    >
      <View className="w-full items-center gap-md pb-sm">
        <Icon id="registration-canada-pep-hio-icon" name="icon_ui_warning" size="3xl" color="fg-moderate" decorative />
        <Heading
          size="xl-bold"
          role="heading"
          aria-level={2}
          className="text-center"
          testID="registration-canada-pep-hio-title"
        >
          We were unable to create your account.
        </Heading>
        <Body size="sm" className="text-center" testID="registration-canada-pep-hio-body">
          We are not currently supporting registration for foreign or domestic politically exposed person(s) (PEP) or
          Head of International Organization(s) (HIO). Please check back soon.
        </Body>
        <Button
          fluid
          text="Contact Support"
          testID="registration-canada-pep-hio-contact-cta"
          onPress={() => {
            trackCTAClick({ ctaText: 'contact support', location });
            // Not awaited: the overlay closes at once, whether or not the chat has opened by then.
            void liveChatService.open('registration-pep-hio');
            // Closes directly and not through review, which would add a "review information" click
            // to the "contact support" one.
            flowActions.closeOverlay();
          }}
        />
        <Button
          fluid
          size="sm"
          type="minimal"
          text="Review Information"
          testID="registration-canada-pep-hio-review-cta"
          onPress={review}
        />
      </View>
    </SheetOverlay>
  );
}
