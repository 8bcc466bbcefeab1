/*
 * Draws the first screen of a start: a picture over the whole area, an optional laurel with a
 * goblet, the logo, and moving dots if the start drags on. Leaving is not decided here but in
 * `useSplashStartupTime`, which finishes the step once the startup checks are done. The only state
 * of its own is whether the wait has become long.
 */
import { BrandLogo, getSplashPicture, useBrandedAssets } from '@varantis/branded';
import { Loading } from '@varantis/ui/Loading';
import { VUITheme } from '@varantis/ui/theme';
import { useEffect, useState } from 'react';
import { Image, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import type { OnboardingConfig } from '../gate/useOnboardingConfig';
import { useInsets } from '../pieces/useInsets';
import { useSplashStartupTime } from './useSplashStartupTime';

/** A start that takes longer than this wants a sign of life. */
const PATIENCE_MS = 1500;

interface SplashScreenProps {
  config: Pick<OnboardingConfig, 'options'>;
  /** False: it stays until somebody else takes it away. */
  autoAdvance?: boolean;
}

export function SplashScreen({ config, autoAdvance = true }: SplashScreenProps) {
  useSplashStartupTime({ autoAdvance });
  const { width, height } = useWindowDimensions();
  const { bottom } = useInsets();
  const { LogoSVG, SplashLaurelDark, SplashGobletDark, RewardsGoblet } = useBrandedAssets();
  // True only when wider than high: 844 by 390 asks for the landscape picture, 390 by 844 doesn't.
  // Turning the device renders again and picks anew.
  const picture = getSplashPicture(width > height);
  // Drawn only inside the laurel, so without that neither goblet appears.
  const goblet = SplashGobletDark ?? RewardsGoblet;
  const [isSlow, setIsSlow] = useState(false);
  // Runs once per mount. A splash that goes after 1200 ms clears the timer, and the dots never
  // show.
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View className="flex-1 items-center justify-center">
      {/* Runs on below the system's bar, from which the gate keeps the rest clear. */}
      <View className="absolute left-0 right-0 top-0 bg-brand-vrn-pine" style={{ bottom: -bottom }}>
        {picture && <Image source={picture} resizeMode="cover" aria-hidden className="h-full w-full" />}
      </View>
      {config.options.splash.showLaurel && SplashLaurelDark && (
        <View className="mb-lg h-[176px] w-[176px] items-center justify-center" aria-hidden>
          <Image source={SplashLaurelDark} resizeMode="contain" className="absolute inset-0 h-full w-full" />
          {goblet && <Image source={goblet} resizeMode="contain" className="h-[76px] w-[76px]" />}
        </View>
      )}
      <BrandLogo logoSvg={LogoSVG} width={232} height={56} primaryColor="#FFFFFF" />
      <View className="mt-xl h-lg items-center justify-center">
        {isSlow && (
          <Animated.View entering={FadeIn}>
            {/* The picture is dark in every theme. */}
            <VUITheme theme="vrn-light">
              <Loading type="dots" size="md" variant="inverse" />
            </VUITheme>
          </Animated.View>
        )}
      </View>
    </View>
  );
}
