export { Overlay } from './Overlay';
export type { OverlayContent, OverlayProps } from './types';
