/*
 * Builds the pan gesture that drags a drawer between its stops and shares each touch with the
 * scrolling content inside. On touch it stops the running animation and notes where the drawer is;
 * moves then go either to the content or to the drawer. On release `chooseStop` picks the stop, a
 * spring starts at once on the UI thread, and the index is reported to the logic thread. Positions
 * are distances from the top, so a smaller value means a higher drawer.
 */
import { Gesture } from 'react-native-gesture-handler';
import { cancelAnimation, useSharedValue, withSpring, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { clamp } from '../Gesture/gestureMath';
import { swallowClick } from '../Gesture/swallowClick';
import { useReleaseSpeed } from '../Gesture/useReleaseSpeed';
import type { SheetContent } from '../Gesture/useSheetContent';
import { chooseStop } from './chooseStop';

export const DRAWER_SPRING = { stiffness: 320, damping: 34, mass: 1 };
/**
 * Used as the downward threshold, it keeps a downward drag from activating the gesture.
 */
const NEVER = 99999;

/**
 * `snapValuesAsc` starts with the top-most stop; `minTY` and `maxTY` are its first and last values
 * and bound the drag.
 */
export interface DrawerMotion {
  translateY: SharedValue<number>;
  snapValuesAsc: SharedValue<number[]>;
  snapIndexSV: SharedValue<number>;
  minTY: SharedValue<number>;
  maxTY: SharedValue<number>;
  preventDragSV: SharedValue<boolean>;
  preventFlickSV: SharedValue<boolean>;
}

interface DrawerGesture {
  motion: DrawerMotion;
  content: SheetContent;
  enabled: boolean;
  activeOffsetY?: [number, number];
  /** A drawer at its lowest stop leaves downward moves to what lies around it. */
  onlyUpward: boolean;
  /** Takes an index from the top-most stop. */
  notifySnapIndex: (ascIndex: number) => void;
}

export function useDrawerGesture(options: DrawerGesture) {
  const { motion, content, enabled, activeOffsetY, onlyUpward, notifySnapIndex } = options;
  const { translateY, snapValuesAsc, snapIndexSV, minTY, maxTY, preventDragSV, preventFlickSV } = motion;
  const { scrollOffset, isTouched } = content;
  const dragStartTY = useSharedValue(0);
  const dragStartSnapAsc = useSharedValue(0);
  const scrolledAway = useSharedValue(0);
  const isDragging = useSharedValue(false);
  const { noteMove, speedOf } = useReleaseSpeed();

  return Gesture.Pan()
    .withTestId('drawer-drag')
    .enabled(enabled)
    .activeOffsetY(activeOffsetY ?? [-10, onlyUpward ? NEVER : 10])
    .simultaneousWithExternalGesture(content.gesture)
    .onBegin(() => {
      'worklet';
      // A touch catches a moving drawer.
      cancelAnimation(translateY);
      dragStartTY.set(translateY.get());
      // This is the stop the drawer was resting at or heading for, which may differ from where the
      // touch caught it.
      dragStartSnapAsc.set(snapIndexSV.get());
      scrolledAway.set(0);
    })
    .onStart(() => {
      'worklet';
      isDragging.set(true);
      scheduleOnRN(swallowClick);
    })
    .onUpdate((event) => {
      'worklet';
      // Noted before the early returns, so moves that leave the drawer in place are recorded as
      // well.
      noteMove();
      // The drawer stays still, but `onEnd` still runs and passes `flingOnly` to `chooseStop`.
      if (preventDragSV.get()) return;
      if (scrollOffset.get() > 1) {
        if (event.translationY < 0) return;
        // Scrolled content goes back to its top first; from there on the drawer follows.
        if (isTouched.get()) {
          // Remembers how much of the drag went into scrolling. If the content reaches its top at
          // 80, a drag of 100 moves the drawer by 20 and it does not jump.
          scrolledAway.set(event.translationY);
          return;
        }
      }
      const next = dragStartTY.get() + event.translationY - scrolledAway.get();
      translateY.set(clamp(next, minTY.get(), maxTY.get()));
    })
    .onEnd((event) => {
      'worklet';
      const velocity = speedOf(event.velocityY);
      const target = chooseStop({
        stops: snapValuesAsc.get(),
        startIndex: dragStartSnapAsc.get(),
        startPosition: dragStartTY.get(),
        position: translateY.get(),
        translation: event.translationY - scrolledAway.get(),
        velocity,
        flingOnly: preventDragSV.get(),
        preventFlick: preventFlickSV.get(),
      });
      const value = snapValuesAsc.get()[target];
      // The list of stops is empty until the motion hook's effect has filled it.
      if (value === undefined) return;
      snapIndexSV.set(target);
      translateY.set(withSpring(value, { ...DRAWER_SPRING, velocity }));
      scheduleOnRN(notifySnapIndex, target);
    })
    .onFinalize(() => {
      'worklet';
      // A mere tap on a moving drawer lets it go on to where it was going.
      const value = snapValuesAsc.get()[snapIndexSV.get()];
      // A drag that became active has had its spring started in `onEnd`, so only a touch that
      // never did is handled here, and only when more than 5 from its stop.
      if (!isDragging.get() && value !== undefined && Math.abs(translateY.get() - value) > 5) {
        translateY.set(withSpring(value, DRAWER_SPRING));
      }
      // Cleared last, because the test above needs it. `onBegin` does not reset it, so a leftover
      // true would keep the next tap from resuming the spring.
      isDragging.set(false);
    });
}
