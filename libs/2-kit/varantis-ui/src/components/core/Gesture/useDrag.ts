import { Gesture } from 'react-native-gesture-handler';
import { cancelAnimation, useSharedValue, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { rubberBand, type GestureBounds } from './gestureMath';
import { swallowClick } from './swallowClick';
import { useReleaseSpeed } from './useReleaseSpeed';

interface Drag {
  position: SharedValue<number>;
  bounds: GestureBounds;
  enabled?: boolean;
  /** Size of the dragged thing along the axis: how far it gives way past its bounds. */
  dimension: number;
  onDrag?: () => void;
  /** Runs on the animation thread when the finger lets go. */
  onRelease: (position: number, velocity: number) => void;
  testID?: string;
}

/** A sideways drag that takes `position` from wherever it is and gives way at its bounds. */
export function useDrag({ position, bounds, enabled = true, dimension, onDrag, onRelease, testID }: Drag) {
  const start = useSharedValue(0);
  const { noteMove, speedOf } = useReleaseSpeed();
  const { min, max } = bounds;
  const pan = Gesture.Pan()
    .enabled(enabled)
    .activeOffsetX([-10, 10])
    // A list scrolls as soon as the finger goes up or down.
    .failOffsetY([-10, 10])
    .onStart(() => {
      'worklet';
      cancelAnimation(position);
      start.set(position.get());
      scheduleOnRN(swallowClick);
      if (onDrag) scheduleOnRN(onDrag);
    })
    .onUpdate((event) => {
      'worklet';
      noteMove();
      position.set(rubberBand(start.get() + event.translationX, min, max, dimension));
    })
    .onEnd((event) => {
      'worklet';
      onRelease(position.get(), speedOf(event.velocityX));
    });
  return testID ? pan.withTestId(testID) : pan;
}
