export { GradientBorder, type GradientBorderProps } from './GradientBorder';
export { GradientBorderStyles } from './GradientBorderStyles';
