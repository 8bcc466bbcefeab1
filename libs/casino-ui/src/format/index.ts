/** How the casino writes amounts and names, and what kind of picture an address gives. */
export { formatContentStackMinMax, formatLargeNumbers, formatMinBet } from './amounts';
export { getCurrencyCodeByRegion, getCurrencySymbolByCode, getProduct } from './brands';
export {
  formatMinMaxBetLimits,
  isLottieAsset,
  isStaticImage,
  isVideoUrl,
  normalizeMinMaxValue,
  stripParenthesizedText,
} from './texts';
