/*
 * Asks for the email address and, when the flow wants it here, the password. The fields and offers
 * are components of their own; this one decides which of them appear, from two flags of the flow's
 * context and the build's list of jurisdictions. With one jurisdiction there is no picker, with
 * two there is. A locked address brings a link that asks the flow to unlock it.
 */
import { availableJurisdictions } from '@varantis/core-buildtime-config';
import { useExitNavigation } from '@varantis/identity/exits';
import { flowActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { InlineLink } from '@varantis/sign-up-journey/views';
import { JurisdictionPicker } from '@varantis/login/JurisdictionPicker';
import { useValue } from '@varantis/state';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import RegistrationContainer from '../container/RegistrationContainer';
import { EmailField } from '../fields/EmailField';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { PasswordField } from '../fields/PasswordField';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { HaveAPromoCode, RafBanner } from '../offers/OfferBadges';
import { WelcomeOfferBanner } from '../offers/WelcomeOfferBanner';
import { AppDownloadOffer } from './AppDownloadOffer';

/**
 * Holds observables and not their values, so taking it once at load is enough. `useValue` follows
 * each flag inside the component and renders again when it changes.
 */
const { context } = registrationFlowState;

/** The first step: what the player will log in with. */
export function SignUp() {
  // Without this flag the step has no password field. `findUnfinishedStep` in `useSignUp` still
  // stops a sign-up that has no password, so it must have been entered elsewhere by then.
  const asksPassword = useValue(context.proveEnabled);
  const isEmailLocked = useValue(context.prefilledEmailLocked);
  const { login } = useExitNavigation();
  return (
    <RegistrationContainer>
      <RegistrationGroup>
        <InstructionalHeading>Create your account</InstructionalHeading>
        <InstructionalSubheading>{"You'll use these details to log in."}</InstructionalSubheading>
      </RegistrationGroup>
      {availableJurisdictions.length > 1 && (
        <RegistrationGroup className="items-start">
          <JurisdictionPicker accessibilityLabel="State or province of your account" />
        </RegistrationGroup>
      )}
      <WelcomeOfferBanner />
      <RegistrationGroup className="gap-lg">
        <EmailField isLocked={isEmailLocked}>
          {isEmailLocked && (
            <Link
              size="sm-bold"
              className="self-start"
              testID="registration-email-unlock"
              onPress={flowActions.unlockPrefilledEmail}
            >
              Use another email address
            </Link>
          )}
        </EmailField>
        {asksPassword && <PasswordField />}
        <View className="flex-row">
          <Body size="md" color="fg-moderate">
            {'Already have an account? '}
            <InlineLink testID="registration-log-in" onPress={login}>
              Log in
            </InlineLink>
          </Body>
        </View>
      </RegistrationGroup>
      <RegistrationGroup className="items-start gap-xs">
        <RafBanner />
        <HaveAPromoCode />
      </RegistrationGroup>
      <AppDownloadOffer />
    </RegistrationContainer>
  );
}
