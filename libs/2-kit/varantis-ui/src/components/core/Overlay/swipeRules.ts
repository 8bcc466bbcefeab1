const SWIPE_DISMISS_VELOCITY = 500;
const SWIPE_DISMISS_THRESHOLD = 100;

/** A sheet let go while still moving down is dismissed when it is fast, or far enough below its rest. */
export function isSwipeDismissal(travel: number, velocity: number): boolean {
  'worklet';
  return velocity > 0 && (velocity > SWIPE_DISMISS_VELOCITY || travel > SWIPE_DISMISS_THRESHOLD);
}
