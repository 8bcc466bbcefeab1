export { angleToStartEnd } from './angleToStartEnd';
export { Background, type BackgroundProps } from './Background';
export { BackgroundFade, type BackgroundFadeProps } from './BackgroundFade';
export { BackgroundPattern, type BackgroundPatternProps } from './BackgroundPattern';
export { type BackgroundBaseProps, buildBackgroundStyles } from './buildBackgroundStyles';
export { type ColorStop, fillStopPositions } from './fillStopPositions';
export { processColor } from './processColor';
export { TokenBackground, type TokenBackgroundProps } from './TokenBackground';
