/*
 * Explains the boost in three numbered steps, then lists the tiers with their boosts and
 * highlights the player's own. It takes the place of the main view inside the same page, so its
 * Back calls `onClose`, which the screen uses to return to the track and not to leave the game.
 */
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BoostSteps } from './BoostSteps';
import { PageBackground } from './PageBackground';
import { PageHeader } from './PageHeader';
import { getTierIconName, TIERS, useTier } from './tiers';

/**
 * The numbers on the page come from the order here, and each text is also its row's key, so no two
 * may be the same.
 */
const STEPS = [
  'Each boost that you reach on your Progress Track raises your Boost %.',
  'Your Boost % adds to all Reward Credits that you earn during the month.',
  'The extra Reward Credits are paid when the month ends, up to 75,000.',
];

/** Explains the boost, and what each tier of the loyalty programme gets. */
export function RcBoostInfoComponent({ onClose }: { onClose: () => void }) {
  const insets = useSafeAreaInsets();
  // Compared by identity with the entries of `TIERS`, so `useTier` has to return the very same
  // object; a copy would highlight nothing. Without a tier no card is marked, and the list still
  // shows in full.
  const own = useTier();
  // The steps are drawn without `reached`, which defaults to 0: the medals appear at full strength
  // and the bars stay pale, as this list shows what a tier offers and not the player's progress.
  // The null `endDate` keeps the timer out of the header.
  return (
    <View className="flex-1 bg-[#431019]">
      <PageBackground />
      <View className="flex-1" style={{ paddingTop: insets.top }}>
        <PageHeader endDate={null} onClose={onClose} />
        <ScrollView contentContainerStyle={{ paddingBottom: Math.max(insets.bottom, 24) }}>
          <View className="w-full max-w-[600px] gap-lg self-center px-md pt-sm">
            <Heading size="xl-bold" color="#F1DD80" accessibilityRole="header" aria-level={1}>
              What is a Reward Credit Boost %?
            </Heading>
            <View className="gap-sm">
              {STEPS.map((step, index) => (
                <View key={step} className="flex-row items-center gap-sm">
                  <View className="h-7 w-7 items-center justify-center rounded-full border border-[#F1DD80]">
                    <Body size="sm-bold" color="#F1DD80">
                      {index + 1}
                    </Body>
                  </View>
                  <Body color="fg-global-white" className="flex-1">
                    {step}
                  </Body>
                </View>
              ))}
            </View>
            <Heading size="md-bold" color="fg-global-white" accessibilityRole="header">
              The higher your tier, the higher your boost
            </Heading>
            {TIERS.map((tier) => (
              <View
                key={tier.name}
                className={`gap-sm rounded-md border bg-fg-global-black/70 p-md ${tier === own ? 'border-[#F8E755]' : 'border-[#A57D24]/60'}`}
              >
                <View className="flex-row items-center gap-sm">
                  <Icon name={getTierIconName(tier.name)} size={28} decorative />
                  <Heading size="sm-bold" color={tier.color} className="flex-1">
                    {tier.name}
                  </Heading>
                  {tier === own && (
                    <Body size="sm-bold" color="#F8E755">
                      Your tier
                    </Body>
                  )}
                </View>
                <BoostSteps tier={tier} />
              </View>
            ))}
          </View>
        </ScrollView>
      </View>
    </View>
  );
}
