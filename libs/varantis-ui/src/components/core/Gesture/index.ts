export { clamp, getDirection, rubberBand, snapTo } from './gestureMath';
export type { GestureBounds, SnapOptions, SnapPoint } from './gestureMath';
export { GestureArea } from './GestureArea';
export { useDrag } from './useDrag';
