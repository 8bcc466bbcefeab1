/*
 * Stacks the casino splash: a black ground, the brand's background, an optional picture from the
 * caller, then the logo. Pictures come from the branded assets, and the theme's mode decides which
 * logo is used. Each layer is left out when its picture is missing.
 */
import { useVUITheme } from '@varantis/ui/theme';
import { Image, View } from 'react-native';
import type { Picture } from '../assets/types';
import { useBrandedAssets } from '../assets/useBrandedAssets';
import { BrandLogo } from '../logo/BrandLogo';

/**
 * Fills the parent and is hidden from screen readers, as it is only decoration.
 */
const Layer = ({ source }: { source: Picture }) => (
  <Image
    source={source}
    resizeMode="cover"
    aria-hidden
    importantForAccessibility="no-hide-descendants"
    className="absolute inset-0 h-full w-full"
  />
);

/** The splash of the casino editions: the brand's picture on black, one of the caller's over it, the logo. */
export function CasinoBrandedSplash({ assetBackground }: { assetBackground?: string }) {
  const { mode } = useVUITheme();
  const { OnboardingBg, SplashLogo, SplashLogoDark, LogoDark, LogoLight } = useBrandedAssets();
  // A splash logo is preferred and the general logo of the same mode is the fallback: dark mode
  // without `SplashLogoDark` shows `LogoDark`, never a light one.
  const logo = mode === 'dark' ? (SplashLogoDark ?? LogoDark) : (SplashLogo ?? LogoLight);
  return (
    <View className="flex-1 items-center justify-center bg-neutrals-black">
      {OnboardingBg && <Layer source={OnboardingBg} />}
      {assetBackground && <Layer source={{ uri: assetBackground }} />}
      {logo && (
        <View className="w-[80%] items-center pb-[160px]">
          <BrandLogo logoImage={logo} width={300} height={150} accessibilityLabel="Casino logo" />
        </View>
      )}
    </View>
  );
}
