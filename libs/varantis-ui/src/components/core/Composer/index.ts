export { Composer, type ComposerProps } from './Composer';
export { useSync } from './useSync';
