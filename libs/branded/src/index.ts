export { getOutagePictures, getSplashPicture, useBrandedAssets } from './assets/useBrandedAssets';
export type { BrandedAssets, OutagePictures, Picture } from './assets/types';
export { getBrandConfig } from './config/getBrandConfig';
export type {
  BrandConfig,
  IconText,
  LocationContent,
  NotificationsContent,
  SplashSettings,
  StepContent,
} from './config/types';
export { BrandLogo } from './logo/BrandLogo';
export { CasinoBrandedSplash } from './splash/CasinoBrandedSplash';
