/*
 * Presents the loyalty programme to a new player and records a yes or no before the flow goes on.
 * Both buttons write the answer into the shared registration form and then call the common submit,
 * in that order. FlowAwareContainer gets no text for a primary button; the two answers stand below
 * the content instead.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { CtaTexts, Locations, trackCTAClick } from '@varantis/sign-up-journey/analytics';
import { ID, registrationFormState } from '@varantis/sign-up-journey/flow';
import { openUrl } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { useSubmit } from '../container/useSubmit';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { FlowAwareContainer } from './FlowAwareContainer';
import { VarantisOptInCards } from './VarantisOptInCards';

/**
 * The texts double as React keys, so they must differ from one another.
 */
const BENEFITS = [
  'Earn Reward Credits whenever you play',
  'Spend them on bonuses, dinners and hotel stays',
  'Move up through the levels the more you play',
];

/**
 * Opens the rules in the system browser and does not wait for the result, so the question stays as
 * it was.
 */
function learnMore(): void {
  trackCTAClick({ ctaText: CtaTexts.LEARN_MORE, location: Locations.VARANTIS_REWARDS_OPT_IN });
  void openUrl(`${getSettings().mainWebOrigin}/varantis-rewards/rules-and-regulations`, { browser: 'system' });
}

/** Asks whether the new player joins the loyalty programme. Either answer leads on. */
export function VarantisRewardsOptIn() {
  const { submit, isSubmitting } = useSubmit();
  // Called during render, this builds the press handler for one answer and writes nothing yet. The
  // field holds text: yes is stored as 'true' and no as 'false', so a refusal is a recorded value
  // too.
  const answer = (isJoining: boolean) => () => {
    registrationFormState.values[ID.VARANTIS_REWARDS_OPT_IN].set(String(isJoining));
    // Must follow the line above, or the submission would start without the new answer.
    void submit();
  };
  // isSubmitting disables both buttons, so a second press can't send another answer while the
  // first is under way.
  return (
    <FlowAwareContainer
      buttonCta={null}
      afterButton={
        <View className="gap-xs">
          <Button
            fluid
            size="lg"
            text="Join Varantis Rewards"
            testID="registration-varantis-rewards-join"
            disabled={isSubmitting}
            onPress={answer(true)}
          />
          <Button
            fluid
            size="lg"
            type="minimal"
            text="No, thanks"
            testID="registration-varantis-rewards-decline"
            disabled={isSubmitting}
            onPress={answer(false)}
          />
        </View>
      }
    >
      <RegistrationGroup className="items-center">
        <VarantisOptInCards />
      </RegistrationGroup>
      <RegistrationGroup>
        <InstructionalHeading>Get rewarded for playing</InstructionalHeading>
        <InstructionalSubheading>Varantis Rewards is free, and you can leave it at any time.</InstructionalSubheading>
      </RegistrationGroup>
      <RegistrationGroup className="gap-sm">
        <View role="list" className="gap-xs">
          {BENEFITS.map((benefit) => (
            <View key={benefit} role="listitem" className="flex-row gap-sm">
              <Body size="md">•</Body>
              <Body size="md" className="flex-1">
                {benefit}
              </Body>
            </View>
          ))}
        </View>
        <Link
          size="md-bold"
          className="self-start"
          testID="registration-varantis-rewards-learn-more"
          onPress={learnMore}
        >
          Learn more
        </Link>
      </RegistrationGroup>
    </FlowAwareContainer>
  );
}
