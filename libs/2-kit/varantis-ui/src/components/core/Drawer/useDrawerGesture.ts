import { Gesture } from 'react-native-gesture-handler';
import { cancelAnimation, useSharedValue, withSpring, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { clamp } from '../Gesture/gestureMath';
import { swallowClick } from '../Gesture/swallowClick';
import { useReleaseSpeed } from '../Gesture/useReleaseSpeed';
import type { SheetContent } from '../Gesture/useSheetContent';
import { chooseStop, type LeastDrag } from './chooseStop';

// Owners wait for the end of the spring: it must not go on long after the eye sees it rest.
const DRAWER_SPRING = { stiffness: 320, damping: 34, mass: 1, energyThreshold: 1e-5 };
const NEVER = 99999;

/** The way to a stop. One that is interrupted reports nothing. */
export function springTo(value: number, notifySettled: (value: number) => void, velocity = 0) {
  'worklet';
  return withSpring(value, { ...DRAWER_SPRING, velocity }, (finished) => {
    'worklet';
    if (finished) scheduleOnRN(notifySettled, value);
  });
}

export interface DrawerMotion {
  translateY: SharedValue<number>;
  snapValuesAsc: SharedValue<number[]>;
  snapCountSV: SharedValue<number>;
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
  leastDrag?: LeastDrag;
  /** Only a touch this near the top edge moves the drawer; without it, any does. */
  gripHeight?: number;
  /** A drawer at its lowest stop leaves downward moves to what lies around it. */
  onlyUpward: boolean;
  /** Takes an index from the top-most stop. */
  notifySnapIndex: (ascIndex: number) => void;
  notifyDragEnd: (translationY: number, velocityY: number) => void;
  /** Takes the position of the stop at which the drawer has come to rest. */
  notifySettled: (value: number) => void;
}

export function useDrawerGesture(options: DrawerGesture) {
  const {
    motion,
    content,
    enabled,
    activeOffsetY,
    leastDrag,
    gripHeight,
    onlyUpward,
    notifySnapIndex,
    notifyDragEnd,
    notifySettled,
  } = options;
  const { translateY, snapValuesAsc, snapCountSV, snapIndexSV, minTY, maxTY, preventDragSV, preventFlickSV } = motion;
  const { scrollOffset, isTouched } = content;
  const dragStartTY = useSharedValue(0);
  const dragStartSnapAsc = useSharedValue(0);
  const scrolledAway = useSharedValue(0);
  const isDragging = useSharedValue(false);
  const hasSnapped = useSharedValue(false);
  const { noteMove, speedOf } = useReleaseSpeed();

  return Gesture.Pan()
    .withTestId('drawer-drag')
    .enabled(enabled)
    .hitSlop(gripHeight === undefined ? 0 : { top: 0, height: gripHeight })
    .activeOffsetY(activeOffsetY ?? [-10, onlyUpward ? NEVER : 10])
    .simultaneousWithExternalGesture(content.gesture)
    .onBegin(() => {
      'worklet';
      // A touch catches a moving drawer.
      cancelAnimation(translateY);
      dragStartTY.set(translateY.get());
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
      noteMove();
      if (preventDragSV.get()) return;
      if (scrollOffset.get() > 1) {
        if (event.translationY < 0) return;
        // Scrolled content goes back to its top first; from there on the drawer follows.
        if (isTouched.get()) {
          scrolledAway.set(event.translationY);
          return;
        }
      }
      const next = dragStartTY.get() + event.translationY - scrolledAway.get();
      translateY.set(clamp(next, minTY.get(), maxTY.get()));
    })
    .onEnd((event) => {
      'worklet';
      if (snapCountSV.get() === 0) return;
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
        leastDrag,
      });
      const value = snapValuesAsc.get()[target];
      if (value === undefined) return;
      snapIndexSV.set(target);
      hasSnapped.set(true);
      // Scheduled first: with reduced motion the spring ends, and reports that, as it starts.
      scheduleOnRN(notifySnapIndex, target);
      if (!preventDragSV.get()) scheduleOnRN(notifyDragEnd, event.translationY, velocity);
      translateY.set(springTo(value, notifySettled, velocity));
    })
    .onFinalize(() => {
      'worklet';
      const value = snapValuesAsc.get()[snapIndexSV.get()];
      if (value !== undefined && !hasSnapped.get()) {
        // The touch may have stopped a spring, whose report is still owed. After a mere tap it goes on.
        if (isDragging.get() || translateY.get() === value) scheduleOnRN(notifySettled, value);
        else translateY.set(springTo(value, notifySettled));
      }
      hasSnapped.set(false);
      isDragging.set(false);
    });
}
