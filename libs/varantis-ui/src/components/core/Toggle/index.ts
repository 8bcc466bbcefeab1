export { Toggle } from './Toggle';
export { iconMap, ToggleStyles } from './toggleStyles';
export type { ToggleProps } from './types';
export { useToggle } from './useToggle';
