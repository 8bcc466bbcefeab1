import { useState } from 'react';
import { useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { snapTo } from '../Gesture/gestureMath';
import { useDrag } from '../Gesture/useDrag';

const SPRING = { stiffness: 400, damping: 40, mass: 1 };

/** A row that slides aside and shows the options of the given width behind its end. */
export function useSwipeRow(enabled: boolean) {
  const position = useSharedValue(0);
  const [optionsWidth, setOptionsWidth] = useState(0);
  // Covered options must not take the keyboard's focus or a screen reader's.
  const [isRevealed, setIsRevealed] = useState(false);

  const gesture = useDrag({
    position,
    bounds: { min: -optionsWidth, max: 0 },
    dimension: optionsWidth,
    enabled: enabled && optionsWidth > 0,
    testID: 'item-swipe',
    onDrag: () => setIsRevealed(true),
    onRelease: (released, velocity) => {
      'worklet';
      const rest = snapTo(released, [{ value: 0 }, { value: -optionsWidth }], velocity)?.value ?? 0;
      position.set(
        withSpring(rest, { ...SPRING, velocity }, (finished) => {
          'worklet';
          if (finished && rest === 0) scheduleOnRN(setIsRevealed, false);
        }),
      );
    },
  });

  return {
    position,
    gesture,
    isRevealed,
    setOptionsWidth,
    close: () => {
      position.set(withSpring(0, SPRING));
      setIsRevealed(false);
    },
  };
}
