export { AnimatedNumber } from './AnimatedNumber';
export type { AnimatedNumberProps } from './AnimatedNumber';
export { useAnimatedNumber } from './useAnimatedNumber';
