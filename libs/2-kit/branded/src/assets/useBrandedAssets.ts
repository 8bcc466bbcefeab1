import { findBrandFolder, loadBrandFolder } from './brandFolder';
import {
  type BrandedAssets,
  COMMON_PICTURES,
  type LoaderPictures,
  OPTIONAL_PICTURES,
  type OutagePictures,
  type Picture,
} from './types';

const fill = (names: readonly string[], assets: Partial<BrandedAssets>, missing?: null) =>
  Object.fromEntries(names.map((name) => [name, assets[name as keyof BrandedAssets] ?? missing]));

export function readBrandedAssets(): BrandedAssets {
  try {
    const { assets } = loadBrandFolder();
    return {
      LogoSVG: assets.LogoSVG,
      ...fill(COMMON_PICTURES, assets),
      ...fill(['OnboardingLogoSVG', ...OPTIONAL_PICTURES], assets, null),
    } as BrandedAssets;
  } catch (error) {
    console.warn('Failed to load branded assets, using fallbacks:', error);
    return {
      LogoSVG: '<svg></svg>',
      ...fill([...COMMON_PICTURES, 'OnboardingLogoSVG', ...OPTIONAL_PICTURES], {}, null),
    } as BrandedAssets;
  }
}

/** The edition's pictures and logos. Never fails: a picture that is missing leaves its place empty. */
export const useBrandedAssets = (): BrandedAssets => readBrandedAssets();

/** The splash as it fits the window: upright on a phone, wide on a desk. */
export const getSplashPicture = (isWide: boolean): Picture | null | undefined => {
  const folder = findBrandFolder();
  return (isWide ? folder?.splashLandscape : undefined) ?? folder?.assets.Splash;
};

export const getOutagePictures = (): OutagePictures | undefined => findBrandFolder()?.outage;

export const getLoaderPictures = (): LoaderPictures => findBrandFolder()?.loader ?? {};
