export { useAccessibility } from './useAccessibility';
export { useAnimation } from './useAnimation';
export { useObservableProp } from './useObservableProp';
