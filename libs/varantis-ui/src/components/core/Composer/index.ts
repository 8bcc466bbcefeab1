export { Composer, type ComposerLayer, type ComposerProps, type Justify, type LayerPositioning } from './Composer';
export { useSync } from './useSync';
