export { clamp, getDirection, rubberBand, snapTo } from './gestureMath';
export type { GestureBounds } from './gestureMath';
export { GestureArea } from './GestureArea';
export { useDrag } from './useDrag';
