import { useEffect, useRef } from 'react';
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { DrawerSnapPoint } from './types';
import { DRAWER_SPRING, type DrawerMotion } from './useDrawerGesture';

const EXIT_TIME = 200;
const BACKDROP = 0.6;

interface MotionInput {
  snapPoints: DrawerSnapPoint[];
  windowHeight: number;
  topInset: number;
  preventDrag: boolean;
  preventFlick: boolean;
}

/** The drawer's animated values and the two ways to move them from the logic thread. */
export function useDrawerMotion({ snapPoints, windowHeight, topInset, preventDrag, preventFlick }: MotionInput) {
  const translateY = useSharedValue(windowHeight);
  const snapValuesAsc = useSharedValue<number[]>([]);
  const snapIndexSV = useSharedValue(0);
  const minTY = useSharedValue(0);
  const maxTY = useSharedValue(windowHeight);
  const openTY = useSharedValue(0);
  const preventDragSV = useSharedValue(preventDrag);
  const preventFlickSV = useSharedValue(preventFlick);
  const target = useRef<number | null>(null);

  const ascending = snapPoints.map((point) => point.value).reverse();
  const openValue = snapPoints.find((point) => point.name === 'open')?.value ?? 0;
  const stops = ascending.join();
  useEffect(() => {
    snapValuesAsc.set(ascending);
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
    if (target.current === value) return;
    target.current = value;
    translateY.set(withSpring(value, DRAWER_SPRING));
  };

  const leave = (onGone: () => void) => {
    target.current = null;
    translateY.set(
      withTiming(windowHeight, { duration: EXIT_TIME }, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(onGone);
      }),
    );
  };

  const panelStyle = useAnimatedStyle(() => {
    const top = translateY.get();
    return {
      transform: [{ translateY: top }],
      // Above its open stop the drawer grows, so that its footer stays in sight; below, it slides.
      height: Math.max(0, windowHeight - Math.min(top, openTY.get())),
    };
  });
  const safeTopStyle = useAnimatedStyle(() => ({ height: Math.max(0, topInset - translateY.get()) }));
  const backdropStyle = useAnimatedStyle(() => {
    const way = maxTY.get() - openTY.get();
    const shown = way > 0 ? (maxTY.get() - translateY.get()) / way : 0;
    return { opacity: BACKDROP * Math.max(0, Math.min(1, shown)) };
  });

  const motion: DrawerMotion = { translateY, snapValuesAsc, snapIndexSV, minTY, maxTY, preventDragSV, preventFlickSV };
  return {
    motion,
    moveTo,
    leave,
    /** The gesture has already started the way to this stop. */
    adopt: (ascIndex: number) => {
      const index = toAscending(ascIndex);
      target.current = snapPoints[index]?.value ?? null;
      return index;
    },
    panelStyle,
    safeTopStyle,
    backdropStyle,
  };
}
