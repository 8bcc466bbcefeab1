/*
 * Shows the screen for a player whose identity details match an existing account, with the contact
 * details the flow state holds for it. The main button goes to the login, the second opens a help
 * overlay on top of this screen, and the third rejects the match and lets the flow choose the next
 * route. Each of the three reports its click before it acts.
 */
import { CtaTexts, Locations, trackCTAClick, trackRegistrationCancel } from '@varantis/sign-up-journey/analytics';
import { goToLogin } from '@varantis/identity/exits';
import { flowActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { FlowAwareContainer } from '../rewards/FlowAwareContainer';

const location = Locations.EXISTING_NATIONAL_ID;

/**
 * Prints the value as it gets it; it does no masking of its own.
 */
const InfoCard = ({ label, value }: { label: string; value: string }) => (
  <View className="gap-2xs rounded-md border border-fg-minimal p-md">
    <Body size="sm" color="fg-moderate">
      {label}
    </Body>
    <Body size="lg-bold">{value}</Body>
  </View>
);

/** The details belong to an account already. */
export function ExistingNationalId() {
  const router = useRouter();
  // May be empty. Each card below is rendered only if its own value is there, so the screen still
  // works with one card or none.
  const account = useValue(registrationFlowState.existingNationalIdData);

  function logIn(): void {
    trackCTAClick({ ctaText: CtaTexts.LOG_IN_INSTEAD, location });
    // Going to the login ends this registration, so it is reported as a cancel besides the click.
    // The other two buttons report the click alone.
    trackRegistrationCancel({ currentStep: location });
    goToLogin(router);
  }
  function getHelp() {
    trackCTAClick({ ctaText: CtaTexts.I_NEED_HELP, location });
    // Only the flow state changes here; there is no navigation, and the player can still choose
    // another way out afterwards.
    flowActions.showOverlay({ kind: 'existing-national-id-help' });
  }
  function rejectAccount() {
    trackCTAClick({ ctaText: "that's not me", location });
    // The flow decides where a rejected match leads. Without a route the player stays here; with
    // one, `replace` takes this screen out of the history, so that going back does not return to
    // it.
    const route = flowActions.chooseNotMe();
    if (route) router.replace(route);
  }

  return (
    <FlowAwareContainer
      hideSteps
      buttonCta="Log In"
      onSubmit={logIn}
      afterButton={
        <View className="gap-xs">
          <Button
            fluid
            size="lg"
            type="secondary"
            text="I need help"
            testID="registration-need-help"
            onPress={getHelp}
          />
          <Button
            fluid
            size="lg"
            type="minimal"
            text="That's not me"
            testID="registration-existing-not-me"
            onPress={rejectAccount}
          />
        </View>
      }
    >
      <RegistrationGroup>
        <InstructionalHeading>You already have an account</InstructionalHeading>
        <InstructionalSubheading>
          Your details belong to an account that exists. Log in to it to continue.
        </InstructionalSubheading>
      </RegistrationGroup>
      <RegistrationGroup className="gap-md">
        {account?.maskedEmail ? <InfoCard label="Email address" value={account.maskedEmail} /> : null}
        {account?.maskedPhone ? <InfoCard label="Mobile phone number" value={account.maskedPhone} /> : null}
      </RegistrationGroup>
    </FlowAwareContainer>
  );
}
