export { Layer } from './Layer';
export { LAYER_Z_INDEX } from './layerOrder';
export { SheetFoot } from './SheetFoot';
export { useDialogFocus } from './useDialogFocus';
export { useInsets, WindowInsets } from './useInsets';
