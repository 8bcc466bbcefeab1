export { angleToStartEnd } from './angleToStartEnd';
export { Background, type BackgroundProps } from './Background';
export { BackgroundFade, type BackgroundFadeProps, BackgroundFadeStyles, type GradientStop } from './BackgroundFade';
export { BackgroundPattern, type BackgroundPatternProps, BackgroundPatternStyles } from './BackgroundPattern';
export { type BackgroundBaseProps, buildBackgroundStyles } from './buildBackgroundStyles';
export { type ColorType, processColor } from './processColor';
