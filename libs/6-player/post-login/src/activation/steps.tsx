/*
 * Draws the screens of the journey into another state, one view for each step and one for a
 * failure. The views hold little themselves: an answer goes into the shared store, and then the
 * step changes there. A new account runs from the welcome through any questions about gender or
 * taxes to the terms, while a known player has a single screen. The terms and the welcome back
 * hand over to onComplete, which does the actual work. The error and success views end the journey
 * by closing it, which also resets its answers.
 */
import { useAuthState } from '@varantis/core-auth';
import { getCurrentJurisdiction, toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { Kyc } from '@varantis/core-kyc/store';
import { hasTermsOfServiceCheckbox } from '@varantis/sign-up-journey/flow';
import {
  BulletList,
  CheckList,
  getRegistrationLinksForJurisdiction,
  getTermsOfServiceForJurisdiction,
} from '@varantis/sign-up-journey/terms';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { trackCsaFormContinued, trackCsaJourneyCanceled, trackCsaJourneyStarted } from './csaAnalytics';
import { CsaFrame } from './CsaFrame';
import { dismissCsaToStayInCurrentJurisdiction } from './csaService';
import { csa$, csaActions, csaAdvanceFromWelcome } from './csaStore';
import { CsaWelcomeGraphic } from './CsaWelcomeGraphic';
import type { CsaErrorKind } from './journeySteps';

export interface StepProps {
  /** The state that the player goes to. */
  target: string;
  /** Opens the account, or moves the player to it. */
  onComplete: () => void;
}

/** The way back to where the player comes from. After a login that is nowhere. */
function StayButton() {
  // Null when the journey began at a login or no state was current, and then the label names no
  // state.
  const source = useValue(csa$.sourceJurisdiction);
  const label = source ? `Stay in ${toJurisdictionDisplayName(source)}` : 'Go back';
  return (
    <Button
      fluid
      size="lg"
      type="minimal"
      text={label}
      testID="csa-stay-button"
      onPress={dismissCsaToStayInCurrentJurisdiction}
    />
  );
}

export function CsaWelcomeBackView({ target, onComplete }: StepProps) {
  const name = toJurisdictionDisplayName(target);
  const cta = `Switch to ${name}`;
  return (
    <CsaFrame
      graphic={<CsaWelcomeGraphic jurisdictionCode={target} />}
      title={`WELCOME BACK\nTO ${name.toUpperCase()}!`}
      text={`You're already registered in ${name}. Tap below to switch to that state.`}
      footer={
        <>
          <Button
            fluid
            size="lg"
            text={cta}
            testID="csa-welcome-back-switch-button"
            onPress={() => {
              trackCsaJourneyStarted('switch');
              // The label is tracked in lower case: for a state shown as Ohio, the button reads
              // "Switch to Ohio" and the event carries "switch to ohio".
              trackCsaFormContinued({ stepName: 'welcome_back', ctaText: cta.toLowerCase() });
              onComplete();
            }}
          />
          <StayButton />
        </>
      }
    />
  );
}

export function CsaWelcomeView({ target }: StepProps) {
  const name = toJurisdictionDisplayName(target);
  return (
    <CsaFrame
      graphic={<CsaWelcomeGraphic jurisdictionCode={target} />}
      title={`WELCOME\nTO ${name.toUpperCase()}!`}
      text={`Every state has accounts of its own, and you have none in ${name} yet. Open one with the details that we know: your login stays the same.`}
      footer={
        <>
          <Button
            fluid
            size="lg"
            text="Continue"
            testID="csa-welcome-continue-button"
            onPress={() => {
              trackCsaJourneyStarted('continue');
              trackCsaFormContinued({ stepName: 'welcome', ctaText: 'continue' });
              // Goes to the second step of the activation path: 'pr_residency' for the target
              // 'pr', 'gender' where the state requires it, and 'terms' elsewhere. Both events are
              // sent before it, because changing the step also tells the analytics of the new one.
              csaAdvanceFromWelcome(target);
            }}
          />
          <StayButton />
        </>
      }
    />
  );
}

/**
 * The label is only shown. The value is what gets stored, tracked and built into the test IDs, so
 * changing one changes all three.
 */
const GENDERS = [
  { label: 'Male', value: 'male' },
  { label: 'Female', value: 'female' },
  { label: 'Non-Binary', value: 'non-binary' },
  { label: 'Prefer Not to Say', value: 'prefer-not-to-say' },
] as const;

export function CsaGenderView() {
  // Stays in the view until Continue is pressed, so a player can change their mind without
  // touching the store.
  const [chosen, setChosen] = useState<string>();
  return (
    <CsaFrame
      title="What is your gender?"
      text="We are required by the state to ask for this."
      footer={
        <Button
          fluid
          size="lg"
          text="Continue"
          testID="csa-gender-continue-button"
          disabled={!chosen}
          onPress={() => {
            if (!chosen) return;
            trackCsaFormContinued({ stepName: 'state_form', ctaText: 'continue', fields: { gender: chosen } });
            // Stored before the step changes, so the terms are never reached from here without a
            // gender.
            csa$.gender.set(chosen);
            csaActions.setStep('terms');
          }}
        />
      }
    >
      <View className="gap-sm">
        {GENDERS.map(({ label, value }) => (
          <Button
            key={value}
            fluid
            size="lg"
            text={label}
            type={chosen === value ? 'primary' : 'secondary'}
            selected={chosen === value}
            testID={`csa-gender-${value}-button`}
            onPress={() => setChosen(value)}
          />
        ))}
      </View>
    </CsaFrame>
  );
}

/**
 * Has no Continue button and keeps no state: a press is the answer, and the caller stores it and
 * picks the next step.
 */
function CsaPrQuestionView({ heading, onAnswer }: { heading: string; onAnswer: (isYes: boolean) => void }) {
  return (
    <CsaFrame
      title={heading}
      text="Your answer decides how your winnings are taxed."
      footer={
        <>
          <Button fluid size="lg" text="Yes" testID="csa-pr-question-yes-button" onPress={() => onAnswer(true)} />
          <Button
            fluid
            size="lg"
            type="secondary"
            text="No"
            testID="csa-pr-question-no-button"
            onPress={() => onAnswer(false)}
          />
        </>
      }
    />
  );
}

/**
 * Tracks an answer and stores it, but leaves the step to the caller. The event and the store use
 * different names for one field: 'prResidency' with 'resident' is tracked as pr_residency and kept
 * in csa$.prResidency.
 */
function answerForTaxes(field: 'prResidency' | 'prMaritalStatus', value: string): void {
  const name = field === 'prResidency' ? 'pr_residency' : 'pr_marital';
  trackCsaFormContinued({ stepName: 'state_form', ctaText: 'continue', fields: { [name]: value } });
  csa$[field].set(value);
}

/** Residents are taxed alike, so nobody asks them for their marital status. */
export const CsaPrResidencyView = () => (
  <CsaPrQuestionView
    heading="Are you a resident of Puerto Rico?"
    onAnswer={(isResident) => {
      answerForTaxes('prResidency', isResident ? 'resident' : 'non-resident');
      // The step path lists the marital question for everybody, and this choice is what skips it.
      // For a resident prMaritalStatus therefore keeps the null that the journey began with.
      csaActions.setStep(isResident ? 'terms' : 'pr_marital');
    }}
  />
);

export const CsaPrMaritalView = () => (
  <CsaPrQuestionView
    heading="Are you married?"
    onAnswer={(isMarried) => {
      answerForTaxes('prMaritalStatus', isMarried ? 'married' : 'single');
      csaActions.setStep('terms');
    }}
  />
);

export function CsaTermsView({ target, onComplete }: StepProps) {
  const items = getTermsOfServiceForJurisdiction(target);
  const registrationLinks = getRegistrationLinksForJurisdiction(target);
  // Tells whether the terms come with checkboxes in this state, not whether the player has ticked
  // them.
  const isTicked = hasTermsOfServiceCheckbox(target);
  // One entry for each term, in the same order. With checkboxes three terms start as [false,
  // false, false], and the accept button stays disabled until the last false is gone. Without them
  // each entry starts as true, so the plain list can be accepted at once. The starting value is
  // worked out on the first render only.
  const [ticks, setTicks] = useState(() => items.map(() => !isTicked));
  return (
    <CsaFrame
      title="Almost there"
      text="By submitting, I confirm that:"
      footer={
        <>
          <Button
            fluid
            size="lg"
            text="Agree and Open Account"
            testID="csa-terms-accept-button"
            disabled={ticks.includes(false)}
            onPress={() => {
              trackCsaFormContinued({ stepName: 'terms', ctaText: 'agree' });
              onComplete();
            }}
          />
          <StayButton />
        </>
      }
    >
      {isTicked ? (
        <CheckList
          items={items}
          isCheckeds={ticks}
          registrationLinks={registrationLinks}
          handleToggleIsChecked={(changed) => setTicks(ticks.map((tick, index) => (index === changed ? !tick : tick)))}
        />
      ) : (
        <BulletList items={items} registrationLinks={registrationLinks} />
      )}
    </CsaFrame>
  );
}

/**
 * The Record type makes a new error kind fail to compile until it has a message here.
 */
const ERROR_MESSAGES: Record<CsaErrorKind, string> = {
  logout: 'We were unable to log you out. Please try again.',
  register: 'We were unable to complete your registration. Please try again.',
  login: 'We were unable to log you in. Please try again.',
};

/**
 * The cancel event comes first because closing ends the analytics journey. Closing also clears
 * errorKind and isLoggedOut in the store.
 */
export function dismissCsaError(): void {
  trackCsaJourneyCanceled({ cancelMethod: 'dismissed_after_error' });
  csaActions.close();
}

/** Says as well whether the player is still logged in, which a failed move leaves open. */
export function CsaErrorView({ errorKind }: { errorKind: CsaErrorKind }) {
  const router = useRouter();
  const { isAuthenticated } = useAuthState();
  const isLoggedOut = useValue(csa$.isLoggedOut);
  const home = isAuthenticated ? getCurrentJurisdiction()?.jurisdictionDisplay : undefined;
  // A lost session takes precedence over what the auth state says. Otherwise the player is told
  // which account they are still in, and if they are not logged in or no state is current, this is
  // undefined and the text below leaves it out.
  const standing = isLoggedOut
    ? 'You have been logged out. Please log in to play on.'
    : home && `You are still logged in to your ${home} account.`;
  // Closes the journey before the route changes, so that it is no longer marked visible when the
  // login screen opens.
  const logIn = () => {
    dismissCsaError();
    router.push('/login');
  };
  return (
    <CsaFrame
      graphic={
        <View className="items-center">
          <Icon name="icon_ui_warning" size={44} color="status-alert" decorative />
        </View>
      }
      title="Something went wrong"
      text={[ERROR_MESSAGES[errorKind], standing].filter(Boolean).join(' ')}
      footer={
        <Button
          fluid
          size="lg"
          text={isLoggedOut ? 'Log In' : 'Continue'}
          testID="csa-error-continue-button"
          onPress={isLoggedOut ? logIn : dismissCsaError}
        />
      }
    />
  );
}

/** What the player still has to do before they can play. */
export function CsaSuccessView() {
  // The player is there by now.
  const name = getCurrentJurisdiction()?.jurisdictionDisplay ?? '';
  // The store sets the prompt before it moves to 'success', so it is there when this step appears.
  // Closing sets it back to null, and then nothing is drawn.
  const prompt = useValue(csa$.kycPrompt);
  if (!prompt) return null;
  const { title, subtitle, bullets, footer, ctaText, sendToKyc } = prompt;
  return (
    <CsaFrame
      isLongTitle
      title={title ?? `The State of ${name} requires additional information to verify your identity`}
      footer={
        <Button
          fluid
          size="lg"
          text={ctaText}
          testID="csa-success-cta-button"
          onPress={() => {
            // Closing clears the prompt in the store, but sendToKyc was read from it during the
            // render, so the check below still holds. With 'awaiting-review' it is false, and the
            // button does no more than close.
            csaActions.close();
            if (sendToKyc) Kyc.openVerification();
          }}
        />
      }
    >
      {subtitle ? <Heading size="sm-bold">{subtitle}</Heading> : null}
      {bullets.map(({ icon, text }) => (
        <View key={text} className="flex-row items-center gap-sm">
          <View className="size-10 items-center justify-center rounded-md bg-bg-layer-three">
            <Icon name={icon} size="sm" color="fg-default" decorative />
          </View>
          <Body size="md" className="flex-1">
            {text}
          </Body>
        </View>
      ))}
      <Body size="sm" color="fg-moderate">
        {footer}
      </Body>
    </CsaFrame>
  );
}
