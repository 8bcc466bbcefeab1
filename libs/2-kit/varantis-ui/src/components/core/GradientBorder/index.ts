export { GradientBorder } from './GradientBorder';
