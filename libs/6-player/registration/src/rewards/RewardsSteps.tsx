/*
 * Draws the steps an invited member goes through, from the request for a code to the opening of
 * the account. Each step is content inside RewardsRegistrationContainer, and what it shows or
 * collects lives in the shared flow and form state, not in props. The first step relies on the
 * obscured phone and birth year stored when the invitation was resolved, the confirmation on the
 * values already in the form. The last one starts the sign-up without a press.
 */
import { CtaTexts, Locations, trackCTAClick } from '@varantis/sign-up-journey/analytics';
import {
  type FieldId,
  flowActions,
  ID,
  registrationFlowState,
  registrationFormState,
} from '@varantis/sign-up-journey/flow';
import { getProduct } from '@varantis/sign-up-journey/offerContent';
import { BulletList, getRegionTermsOfService } from '@varantis/sign-up-journey/terms';
import { obscureDob, obscurePhone } from '@varantis/sign-up-journey/views';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { EmailField } from '../fields/EmailField';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { IdentityFields } from '../fields/IdentityFields';
import { PasswordField } from '../fields/PasswordField';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { useSignUp } from '../signUp/useSignUp';
import { requestVarantisRewardsOtp } from './rewardsOtp';
import { RewardsRegistrationContainer } from './RewardsRegistrationContainer';
import { RewardsWelcomeOffer } from './RewardsWelcomeOffer';

const Fact = ({ label, value }: { label: string; value: string }) => (
  <View className="gap-2xs">
    <Body size="sm" color="fg-moderate">
      {label}
    </Body>
    <Body size="md-bold">{value}</Body>
  </View>
);

/** The member recognises themselves, and proves it by a code. */
export function RewardsSignUp() {
  // The invitation may lack either value; null becomes an empty string before it is obscured.
  const { rewardsObscuredPhone, rewardsObscuredDobYear } = useValue(registrationFlowState.context);
  const sendCode = async () => {
    // Awaited, so the sheet opens with the outcome of the request already known.
    await requestVarantisRewardsOtp();
    // It also says why no code was sent.
    flowActions.showOverlay({ kind: 'rewards-otp' });
  };
  return (
    <RewardsRegistrationContainer buttonCta="Send Code" onSubmit={sendCode}>
      <RegistrationGroup>
        <InstructionalHeading>Welcome, member</InstructionalHeading>
        <InstructionalSubheading>{"We'll send a code to your phone to make sure it's you."}</InstructionalSubheading>
      </RegistrationGroup>
      <RegistrationGroup className="gap-md">
        <Fact label="Phone number" value={obscurePhone(rewardsObscuredPhone ?? '')} />
        <Fact label="Date of birth" value={obscureDob(rewardsObscuredDobYear ?? '')} />
        <RewardsWelcomeOffer />
      </RegistrationGroup>
    </RewardsRegistrationContainer>
  );
}

/**
 * Each row joins its fields in the order given here, so that order is what the member reads.
 */
const facts: readonly (readonly [label: string, fields: readonly FieldId[]])[] = [
  ['Name', [ID.FIRST_NAME, ID.LAST_NAME]],
  ['Date of birth', [ID.DOB]],
  ['Address', [ID.ADDRESS_LINE_ONE, ID.CITY, ID.STATE, ID.ZIP]],
];

/**
 * Shows what the form holds and lets the member refuse it. A field that is null or undefined drops
 * out through the empty array in flatMap and leaves no stray space: Ann and Lee give "Ann Lee",
 * and without a last name the row reads "Ann". Refusing opens the no-match sheet, which offers the
 * regular sign-up.
 */
export function RewardsConfirmIdentity() {
  // A copy, since the store changes its record in place.
  const values = useValue(() => ({ ...registrationFormState.values.get() }));
  return (
    <RewardsRegistrationContainer
      secondaryCta={{ text: "This isn't right", onPress: () => flowActions.showOverlay({ kind: 'rewards-no-match' }) }}
    >
      <RegistrationGroup>
        <InstructionalHeading>Is this right?</InstructionalHeading>
        <InstructionalSubheading>This is what your rewards account says.</InstructionalSubheading>
      </RegistrationGroup>
      <RegistrationGroup className="gap-md">
        {facts.map(([label, fields]) => (
          <Fact key={label} label={label} value={fields.flatMap((id) => values[id] ?? []).join(' ')} />
        ))}
        <RewardsWelcomeOffer compact />
      </RegistrationGroup>
    </RewardsRegistrationContainer>
  );
}

/**
 * Takes the place of the confirmation when details are still missing after the code, such as the
 * birthday.
 */
export const RewardsManualConfirmIdentity = () => (
  <RewardsRegistrationContainer>
    <RegistrationGroup>
      <InstructionalHeading>Complete your details</InstructionalHeading>
      <InstructionalSubheading>Enter them as they stand on your ID.</InstructionalSubheading>
    </RegistrationGroup>
    <RegistrationGroup>
      <IdentityFields />
    </RegistrationGroup>
  </RewardsRegistrationContainer>
);

/**
 * Passes no submit handler, so what the button does is left to RegistrationContainer.
 */
export const RewardsPassword = () => (
  <RewardsRegistrationContainer>
    <RegistrationGroup>
      <InstructionalHeading>Choose how you log in</InstructionalHeading>
    </RegistrationGroup>
    <RegistrationGroup className="gap-lg">
      <EmailField />
      <PasswordField />
    </RegistrationGroup>
  </RewardsRegistrationContainer>
);

export function RewardsTerms() {
  // The function is passed, not called: React runs it on mount, and the terms then stay the same
  // while this screen is up.
  const [terms] = useState(getRegionTermsOfService);
  // The click is tracked before the flow moves on, and the result of nextScreen goes back to the
  // container.
  const accept = () => {
    trackCTAClick({ ctaText: CtaTexts.ACCEPT_AND_FINISH, location: Locations.REWARDS_TERMS });
    return flowActions.nextScreen();
  };
  return (
    <RewardsRegistrationContainer
      buttonCta="Accept & finish"
      onSubmit={accept}
      hideSteps
      headerTitle="TERMS OF SERVICE"
    >
      <RegistrationGroup className="gap-xs">
        <Heading size="2xl-bold" role="heading" aria-level={1} testID="registration-rewards-terms-heading">
          {"You're almost there"}
        </Heading>
        <Body size="md" color="fg-moderate">
          {`Confirm the below to start ${getProduct() === 'sportsbook' ? 'wagering' : 'playing'}.`}
        </Body>
      </RegistrationGroup>
      <RegistrationGroup>
        <BulletList items={terms} />
      </RegistrationGroup>
    </RewardsRegistrationContainer>
  );
}

/** Opens the account by itself. After a refusal, which a sheet explains, the member can try again. */
export function RewardsAccountLoader() {
  const signUp = useSignUp();
  // An effect event sees the signUp of the latest render, so the effect below can keep an empty
  // dependency list without holding on to an outdated function.
  const start = useEffectEvent(() => {
    // A link may open this step without a journey, and then there is nothing to open an account with.
    if (registrationFlowState.context.flowType.peek() === 'rewards') void signUp();
  });
  // Tied to the mount, since running after each render could start one sign-up after another.
  useEffect(() => start(), []);
  // This is what the member sees while no account is open. There is no text for a primary button;
  // the afterButton given here overrides the frame's own and calls signUp again.
  return (
    <RewardsRegistrationContainer
      buttonCta={null}
      hideSteps
      contentAlign="center"
      afterButton={<Button fluid size="lg" text="Try Again" onPress={() => void signUp()} />}
    >
      <RegistrationGroup className="items-center">
        <InstructionalHeading>Your account is not open yet</InstructionalHeading>
      </RegistrationGroup>
    </RewardsRegistrationContainer>
  );
}
