import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { DrawerSnapPoint } from './types';
import { springTo, type DrawerMotion } from './useDrawerGesture';

const EXIT_TIME = 200;
const BACKDROP = 0.6;

interface MotionInput {
  snapPoints: DrawerSnapPoint[];
  windowHeight: number;
  topInset: number;
  preventDrag: boolean;
  preventFlick: boolean;
  floats: boolean;
  /** A move has ended at this position. */
  onSettled: (value: number) => void;
}

/** The drawer's animated values and the two ways to move them from the logic thread. */
export function useDrawerMotion(input: MotionInput) {
  const { snapPoints, windowHeight, topInset, preventDrag, preventFlick, floats } = input;
  const translateY = useSharedValue(windowHeight);
  const snapValuesAsc = useSharedValue<number[]>([]);
  const snapCountSV = useSharedValue(0);
  const snapIndexSV = useSharedValue(0);
  const minTY = useSharedValue(0);
  const maxTY = useSharedValue(windowHeight);
  const openTY = useSharedValue(0);
  const preventDragSV = useSharedValue(preventDrag);
  const preventFlickSV = useSharedValue(preventFlick);
  const target = useRef<number | null>(null);
  const isThrown = useRef(false);

  // An animation holds on to this function for longer than a render lasts.
  const onSettled = useRef(input.onSettled);
  useLayoutEffect(() => {
    onSettled.current = input.onSettled;
  });
  const [notifySettled] = useState(() => (value: number) => onSettled.current(value));

  const ascending = snapPoints.map((point) => point.value).reverse();
  const openValue = snapPoints.find((point) => point.name === 'open')?.value ?? 0;
  const stops = ascending.join();
  useEffect(() => {
    snapValuesAsc.set(ascending);
    snapCountSV.set(ascending.length);
    minTY.set(ascending[0] ?? 0);
    maxTY.set(ascending[ascending.length - 1] ?? 0);
    openTY.set(openValue);
    // The list is new on every render; its text says whether a stop has moved.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [stops, openValue]);
  useEffect(() => {
    preventDragSV.set(preventDrag);
    preventFlickSV.set(preventFlick);
  }, [preventDrag, preventFlick, preventDragSV, preventFlickSV]);

  /** The list of stops counts from the bottom, the gesture from the top. */
  const toAscending = (index: number) => snapPoints.length - 1 - index;

  const moveTo = (index: number) => {
    const value = snapPoints[index]?.value;
    if (value === undefined) return;
    snapIndexSV.set(toAscending(index));
    const isOnItsWay = isThrown.current && target.current === value;
    isThrown.current = false;
    if (isOnItsWay) return;
    target.current = value;
    translateY.set(springTo(value, notifySettled));
  };

  const leave = () => {
    snapIndexSV.set(toAscending(0));
    target.current = windowHeight;
    translateY.set(
      withTiming(windowHeight, { duration: EXIT_TIME }, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(notifySettled, windowHeight);
      }),
    );
  };

  const panelStyle = useAnimatedStyle(() => {
    const top = translateY.get();
    const openTop = openTY.get();
    // Above its open stop the drawer grows, so that its footer stays in sight; below, it slides.
    const highest = Math.min(top, openTop);
    const height = Math.max(0, windowHeight - highest);
    if (!floats) return { opacity: 1, transform: [{ translateY: top }], height };
    // In the middle of a window there is no edge to come from: it fades in, as dialogs do.
    const shown = openTop < windowHeight ? Math.min(1, (windowHeight - top) / (windowHeight - openTop)) : 0;
    return { opacity: shown, transform: [{ translateY: highest / 2 + 24 * (1 - shown) }], height };
  });
  const safeTopStyle = useAnimatedStyle(() => ({ height: Math.max(0, topInset - translateY.get()) }));
  const backdropStyle = useAnimatedStyle(() => {
    const way = maxTY.get() - openTY.get();
    const shown = way > 0 ? (maxTY.get() - translateY.get()) / way : 0;
    return { opacity: BACKDROP * Math.max(0, Math.min(1, shown)) };
  });

  const motion: DrawerMotion = {
    translateY,
    snapValuesAsc,
    snapCountSV,
    snapIndexSV,
    minTY,
    maxTY,
    preventDragSV,
    preventFlickSV,
  };
  return {
    motion,
    moveTo,
    leave,
    notifySettled,
    /** The gesture has already started the way to this stop. */
    adopt: (ascIndex: number) => {
      const index = toAscending(ascIndex);
      target.current = snapPoints[index]?.value ?? null;
      isThrown.current = true;
      return index;
    },
    panelStyle,
    safeTopStyle,
    backdropStyle,
  };
}
