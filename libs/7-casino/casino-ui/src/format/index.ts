export { formatMinMaxBetLimits, isLottieAsset, stripParenthesizedText } from './texts';
