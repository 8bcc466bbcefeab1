export { GradientText } from './GradientText';
export { toWebTextStyle } from './gradientCoords';
export type { GradientTextProps } from './types';
export { GradientTextStyles, useGradientText } from './useGradientText';
