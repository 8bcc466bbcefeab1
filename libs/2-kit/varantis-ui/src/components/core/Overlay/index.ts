export { SheetNotice } from '../Gesture/SheetScroll';
export { Overlay } from './Overlay';
export type { OverlayContent, OverlayProps } from './types';
