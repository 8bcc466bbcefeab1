/*
 * Lists the referral steps as numbered rows under a heading, both on the page and in the drawer.
 */
import type { ReferralStep } from '@varantis/reward-center-data/referrals';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * The numbers follow the order of the array. Titles serve as keys, so two steps must not share
 * one.
 */
export const ReferralHowItWorks = ({ steps }: { steps: readonly ReferralStep[] }) => (
  <View testID="referral-how-it-works" className="w-full gap-md">
    <Heading size="xl-bold" testID="how-it-works-title">
      How It Works
    </Heading>
    {steps.map(({ title, description }, index) => {
      // Counts from 1 like the number shown: the first row is `referral-step-1` and its title
      // `referral-step-1-title`.
      const testID = `referral-step-${index + 1}`;
      return (
        <View key={title} testID={testID} className="flex-row gap-sm">
          <View className="size-10 items-center justify-center rounded-full border border-fg-subtle">
            <Heading size="lg-bold">{String(index + 1)}</Heading>
          </View>
          <View className="flex-1 gap-2xs pt-xs">
            <Heading size="md-bold" testID={`${testID}-title`}>
              {title}
            </Heading>
            {description ? (
              <Body size="md" color="fg-moderate" testID={`${testID}-description`}>
                {description}
              </Body>
            ) : null}
          </View>
        </View>
      );
    })}
  </View>
);
