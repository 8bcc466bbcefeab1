export {
  bitmapSizeTiers,
  buildImageSet,
  buildSrcSet,
  FMT_JPG,
  FMT_PNG,
  FMT_SVG,
  FMT_WEBP,
  getBitmapSize,
  getBitmapSizeForFolder,
} from './bitmaps';
export {
  BetGuardIcon,
  BetGuardIconLight,
  BrandCcMastercardVisaColor,
  customIcons,
  LiveIcon,
  VarantiCashAtCasinoIcon,
} from './customIcons';
export { isValidIconString, parseIconString, parseSilhouetteAssetKey } from './iconStrings';
export { Image } from './Image';
export type { ImageProps } from './imageProps';
export { getVuiFolder, isValidIcon, legacyResolve, resolveImage } from './resolveImage';
export { adjustedSizeMap, getAdjustedSize, sizeStyles } from './sizes';
