/*
 * Frames the steps of an invited member in dark mode, with the gradient of their level behind
 * them. It wraps the general RegistrationContainer and passes the step's props through, adding a
 * backdrop, a header and an optional second button. The background takes the level from the shared
 * flow context and needs no props, so the loader can use it without the frame.
 */
import { useBrandedAssets } from '@varantis/branded';
import { registrationFlowState } from '@varantis/sign-up-journey/flow';
import { getTierGradientColors } from '@varantis/sign-up-journey/views';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { themeInMode, useVUITheme, VUITheme } from '@varantis/ui/theme';
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import RegistrationContainer, { type RegistrationContainerProps } from '../container/RegistrationContainer';
import { RewardsHeader } from './RewardsHeader';

const LAUREL = { width: 280, height: 280, opacity: 0.15 };

/** The colours of the member's level. */
export function RewardsBackground() {
  const tier = useValue(registrationFlowState.context.rewardsTier);
  const { SplashLaurelDark } = useBrandedAssets();
  // Hidden from touch and screen readers, as it is decoration. A brand without laurel artwork
  // shows the gradient alone.
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none" aria-hidden>
      <LinearGradient colors={getTierGradientColors(tier)} style={StyleSheet.absoluteFill} />
      {SplashLaurelDark ? (
        <View className="items-center pt-3xl">
          <Image source={SplashLaurelDark} resizeMode="contain" alt="" style={LAUREL} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The two omitted props are set after the spread below, so a step could not change them anyway.
 */
interface RewardsRegistrationContainerProps extends Omit<RegistrationContainerProps, 'backdrop' | 'renderHeader'> {
  headerTitle?: string;
  /** Below the primary button. */
  secondaryCta?: { text: string; onPress: () => void };
}

/** The frame of an invited member's steps, in the colour of their level. */
export function RewardsRegistrationContainer({
  headerTitle,
  secondaryCta,
  ...step
}: RewardsRegistrationContainerProps) {
  const { theme } = useVUITheme();
  // Order matters here: afterButton precedes the spread, so a step that passes its own replaces
  // the secondary button. The header counts from zero: step 3 of 5 becomes index 2, and without
  // progress it gets index 0 of 0.
  return (
    <VUITheme theme={themeInMode(theme, 'dark')}>
      <RegistrationContainer
        afterButton={
          secondaryCta && (
            <Button fluid size="lg" type="minimal" testID="registration-rewards-secondary" {...secondaryCta} />
          )
        }
        {...step}
        backdrop={<RewardsBackground />}
        renderHeader={({ progress, ...controls }) => (
          <RewardsHeader
            {...controls}
            title={headerTitle}
            screenIndex={(progress?.step ?? 1) - 1}
            totalScreens={progress?.of ?? 0}
          />
        )}
      />
    </VUITheme>
  );
}
