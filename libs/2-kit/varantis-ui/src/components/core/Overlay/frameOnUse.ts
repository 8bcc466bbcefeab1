export { OverlayFrame } from './OverlayFrame';
