import type { ImageSourcePropType } from 'react-native';

export type Picture = ImageSourcePropType;

/** In every brand's folder, or simply absent. */
export const COMMON_PICTURES = [
  'Splash',
  'BG_Light',
  'BG_Dark',
  'Notification',
  'BackgroundMapLight',
  'BackgroundMapDark',
] as const;

/** Null where the brand has none. */
export const OPTIONAL_PICTURES = [
  'SplashLaurel',
  'SplashLaurelDark',
  'SplashLaurelLight',
  'MapLight',
  'MapDark',
  'OnboardingHeader',
  'SplashLogo',
  'SplashLogoDark',
  'OnboardingBg',
  'OnboardingGradient',
  'LobbyBg',
  'GameBackgroundGradient',
  'LandscapeBackground',
  'LogoDark',
  'LogoLight',
  'RewardsGoblet',
  'SplashGoblet',
  'SplashGobletDark',
  'RewardsLogo',
  'RewardsLogoDark',
  'ResponsibleGamingLight',
  'ResponsibleGamingDark',
] as const;

type CommonPicture = (typeof COMMON_PICTURES)[number];
type OptionalPicture = (typeof OPTIONAL_PICTURES)[number];

/** The two logos are vector drawings as text. */
export type BrandedAssets = { LogoSVG?: string; OnboardingLogoSVG: string | null } & Partial<
  Record<CommonPicture, Picture | null>
> &
  Record<OptionalPicture, Picture | null>;

export interface OutagePictures {
  brandLogo: Picture;
  /** The responsible-gaming badge. */
  badge: Picture;
  background: Picture;
}

/** For the waits of the casino. A brand without them has the drawings of the loader itself. */
export interface LoaderPictures {
  /** In place of the brand's mark. */
  GameLoading?: Picture;
  GameErrorBackgroundLight?: Picture;
  GameErrorBackgroundDark?: Picture;
}

/** What lies in the folder of one brand. */
export interface BrandFolder {
  assets: Partial<BrandedAssets>;
  splashLandscape?: Picture;
  outage?: OutagePictures;
  loader?: LoaderPictures;
}
