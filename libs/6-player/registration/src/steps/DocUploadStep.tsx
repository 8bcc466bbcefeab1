/*
 * Shows what the identity check will ask for: personal details, a picture of an ID and a selfie.
 * It takes no input and starts no camera itself; the cards are fixed text inside
 * `RegistrationContainer`. The one effect is the report that it hands to `useImpression`.
 */
import { trackVerificationDocumentStarted, useImpression } from '@varantis/sign-up-journey/analytics';
import { ScreenNames, setCurrentScreenName } from '@varantis/sign-up-journey/flow';
import { KycStepCard } from '@varantis/sign-up-journey/views';
import { View } from 'react-native';
import RegistrationContainer from '../container/RegistrationContainer';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { RegistrationGroup } from '../fields/RegistrationGroup';

/**
 * Sets the screen's name before it sends the event, so that whatever reads the name during
 * tracking finds this step. It stands outside the component and so stays the same function on each
 * render.
 */
function reportShown(): void {
  setCurrentScreenName(ScreenNames.DOCUMENT_INSTRUCTIONS);
  trackVerificationDocumentStarted();
}

/** Says, while somebody signs up, that their papers will be photographed. */
export function DocUploadStep() {
  useImpression(reportShown);
  return (
    <RegistrationContainer buttonCta="Continue">
      <RegistrationGroup>
        <InstructionalHeading testID="doc-upload-intro-heading">Verify your identity</InstructionalHeading>
        <InstructionalSubheading testID="doc-upload-intro-subheading">
          {"State regulations require an identity check before you can play. Here's what you'll need to do."}
        </InstructionalSubheading>
      </RegistrationGroup>
      <RegistrationGroup>
        <View className="gap-xs">
          <KycStepCard icon="icon_ui_checklist" title="Confirm your info" subtitle="A few personal details" />
          <KycStepCard
            icon="icon_ui_id"
            title="Take a picture of your ID"
            subtitle="Driver's license, State ID or passport accepted"
          />
          <KycStepCard icon="icon_ui_person" title="Take a selfie" subtitle="To match your face to your ID" />
        </View>
      </RegistrationGroup>
    </RegistrationContainer>
  );
}
