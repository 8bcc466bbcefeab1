export { useAnimatedNumber } from './useAnimatedNumber';
