/*
 * Stacks its layers on a black, screen-filling View: first the brand's background, then the
 * caller's picture, both absolutely placed to cover it, and last the logo, centred by the flex
 * layout. A layer is drawn only when it has a source, so with none the splash stays plain black.
 */
import { useVUITheme } from '@varantis/ui/theme';
import { View } from 'react-native';
import { useBrandedAssets } from '../assets/useBrandedAssets';
import { BrandLogo } from '../logo/BrandLogo';
import { SplashPicture } from './SplashPicture';

const cover = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' } as const;

/** The splash of the casino editions: the brand's picture on black, one of the caller's over it, the logo. */
export function CasinoBrandedSplash({ assetBackground }: { assetBackground?: string }) {
  const { mode } = useVUITheme();
  const { OnboardingBg, SplashLogo, SplashLogoDark, LogoDark, LogoLight } = useBrandedAssets();
  // The splash's own logo wins over the general one, but neither mode borrows from the other.
  const logo = mode === 'dark' ? (SplashLogoDark ?? LogoDark) : (SplashLogo ?? LogoLight);
  return (
    <View className="flex-1 items-center justify-center bg-neutrals-black">
      {OnboardingBg && <SplashPicture source={OnboardingBg} fit="cover" style={cover} />}
      {assetBackground && <SplashPicture source={{ uri: assetBackground }} fit="cover" style={cover} />}
      {logo && (
        <View className="w-[80%] items-center pb-[160px]">
          <BrandLogo logoImage={logo} width={300} height={150} accessibilityLabel="Casino logo" />
        </View>
      )}
    </View>
  );
}
