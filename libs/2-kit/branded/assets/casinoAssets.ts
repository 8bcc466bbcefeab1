import type { BrandedAssets } from '../src/assets/types';
import { folder as mississippi } from './varantis-mississippi';

const { BackgroundMapLight, BackgroundMapDark, MapLight, MapDark } = mississippi.assets;

type Own = Pick<BrandedAssets, 'LogoSVG' | 'OnboardingBg' | 'SplashLogo'>;

/** The set of a casino brand. The town on the maps is nobody's; the rest is the brand's own. */
export const casinoAssets = (own: Own): Partial<BrandedAssets> => ({
  BackgroundMapLight,
  BackgroundMapDark,
  MapLight,
  MapDark,
  ...own,
  Splash: own.OnboardingBg,
  BG_Light: own.OnboardingBg,
  BG_Dark: own.OnboardingBg,
  OnboardingHeader: own.OnboardingBg,
  Notification: own.OnboardingBg,
  // The splash is dark in both modes.
  SplashLogoDark: own.SplashLogo,
});
