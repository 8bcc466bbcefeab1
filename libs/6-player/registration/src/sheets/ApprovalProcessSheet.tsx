/*
 * Tells the player the office hours for account approval and reports that the sheet was seen. The
 * button and the sheet's own closing both end in the flow's closeOverlay, but only the button is
 * reported as a press.
 */
import {
  DOC_UPLOAD_COMPONENT,
  OverlaySteps,
  trackCTAClick,
  trackFormFlow,
  useImpression,
} from '@varantis/sign-up-journey/analytics';
import { flowActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * Serves as the step of the impression and as the location of the press, which lets reports match
 * the two.
 */
const step = OverlaySteps.APPROVAL_PROCESS;
const component = DOC_UPLOAD_COMPONENT;

/** When somebody looks at photographed documents. */
export function ApprovalProcessSheet() {
  useImpression(() => trackFormFlow({ currentStep: step, component }));
  return (
    <SheetOverlay
      open
      showClose
      ctaInline={false}
      accessibilityLabel="Approval process"
      onOpenChange={(isOpen) => !isOpen && flowActions.closeOverlay()}
      content={{
        primaryCta: 'Got It',
        primaryButton: {
          onPress: () => {
            // Reports get this lower-case text, written apart from the button's label: a change to
            // one has to be made in the other by hand.
            trackCTAClick({ ctaText: 'got it', location: step, component });
            flowActions.closeOverlay();
          },
        },
        ids: {
          ctas: {
            close: { testID: 'registration-approval-process-close' },
            primary: { testID: 'registration-approval-process-got-it' },
          },
        },
      }}
    >
      <View className="w-full gap-sm">
        <Heading size="xl-bold" role="heading" aria-level={2}>
          Approval process
        </Heading>
        <Body size="md">
          Office hours for account approval are available between 7am and midnight, seven days a week.
        </Body>
        <Body size="md">Submitting outside of these hours could lead to a longer wait time.</Body>
      </View>
    </SheetOverlay>
  );
}
