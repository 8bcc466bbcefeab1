export { Background, type BackgroundProps } from './Background';
export { type BackgroundFadeProps } from './BackgroundFade';
export { type BackgroundPatternProps } from './BackgroundPattern';
export { type ColorStop } from './fillStopPositions';
export { processColor } from './processColor';
export { TokenBackground } from './TokenBackground';
