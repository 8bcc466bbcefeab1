export { useAccessibility } from './useAccessibility';
export type { AccessibilityOptions } from './useAccessibility';
export { useAnimation } from './useAnimation';
export type { AnimatedValues, AnimationOptions, AnimationTransition } from './useAnimation';
export { useObservableProp } from './useObservableProp';
export type { ObservableProp } from './useObservableProp';
