/*
 * Covers the screen with a greeting while an invitation is being resolved. The level comes from
 * the shared flow context, which resolveRewardsInvite fills before it reports that validation has
 * begun, so the greeting can name the level at once. Icon, welcome line and message fade in 250 ms
 * apart; the third waits 2 × 250 = 500 ms and is complete at 900 ms. All of it is drawn in dark
 * mode over the level's own background.
 */
import { LoaderSteps, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { registrationFlowState } from '@varantis/sign-up-journey/flow';
import { getTierIconName, mapTierIntegerToName, ResponsibleGamingFooter } from '@varantis/sign-up-journey/views';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { useInsets } from '@varantis/ui/Layer';
import { themeInMode, useVUITheme, VUITheme } from '@varantis/ui/theme';
import { Body, Display } from '@varantis/ui/Typography';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { RewardsBackground } from './RewardsRegistrationContainer';

/** One part after the other. */
const fadeIn = (place: number) => FadeIn.duration(400).delay(place * 250);

/** While the invitation of a loyalty member is read. */
export function RewardsInitLoader() {
  const { theme } = useVUITheme();
  // Keeps the footer clear of the system's bottom area: an inset of 34 gives 34 + 24 = 58 of
  // padding.
  const { bottom } = useInsets();
  // Null when the link carried no whole number as level; the icon and name helpers then answer
  // with Gold.
  const tier = useValue(registrationFlowState.context.rewardsTier);
  useImpression(() => trackFormFlow({ currentStep: LoaderSteps.REWARDS_INITIALIZATION }));
  return (
    <VUITheme theme={themeInMode(theme, 'dark')}>
      <View
        className="z-[9999] bg-bg-default px-lg"
        style={[StyleSheet.absoluteFill, { paddingBottom: bottom + 24 }]}
        role="status"
        testID="registration-rewards-loader"
      >
        <RewardsBackground />
        <View className="flex-1 items-center justify-center gap-md">
          <Animated.View entering={fadeIn(0)}>
            <Icon name={getTierIconName(tier)} size={96} decorative />
          </Animated.View>
          <Animated.View entering={fadeIn(1)}>
            <Display size="2xl-bold" className="text-center">
              {`Welcome, ${mapTierIntegerToName(tier)} member`}
            </Display>
          </Animated.View>
          <Animated.View entering={fadeIn(2)}>
            <Body size="lg" className="text-center">
              We’re getting your invitation ready.
            </Body>
          </Animated.View>
        </View>
        <ResponsibleGamingFooter />
      </View>
    </VUITheme>
  );
}
