export { getLoaderPictures, getOutagePictures, getSplashPicture, useBrandedAssets } from './assets/useBrandedAssets';
export type { Picture } from './assets/types';
export { getBrandConfig } from './config/getBrandConfig';
export type { BrandConfig, SplashSettings, StepContent } from './config/types';
export { BrandLogo } from './logo/BrandLogo';
export { CasinoBrandedSplash } from './splash/CasinoBrandedSplash';
export { SplashPicture } from './splash/SplashPicture';
