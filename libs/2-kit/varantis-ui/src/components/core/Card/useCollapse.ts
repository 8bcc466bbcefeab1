import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const heightDuration = 200;
const fadeDuration = 150;

/**
 * The animation of collapsible content. `onMeasure` belongs on a box inside the clipped one: the
 * clipped box measures 0 when closed, which would mean "no limit" and let it spring open.
 */
export const useCollapse = (isOpen: boolean, closedHeight = 0) => {
  const contentHeight = useSharedValue(0);
  const open = useSharedValue(isOpen);
  const [isAtRest, setIsAtRest] = useState(!isOpen);

  useEffect(() => {
    open.set(isOpen);
    if (isOpen) return undefined;
    const timer = setTimeout(() => setIsAtRest(true), heightDuration);
    return () => {
      clearTimeout(timer);
      setIsAtRest(false);
    };
  }, [isOpen, open]);

  const style = useAnimatedStyle(() => {
    const height = contentHeight.get();
    if (height === 0) return {};
    const isShown = open.get();
    const limit = isShown ? height : Math.min(closedHeight, height);
    return {
      maxHeight: withTiming(limit, { duration: heightDuration }),
      opacity: withTiming(isShown || closedHeight > 0 ? 1 : 0, { duration: isShown ? heightDuration : fadeDuration }),
      overflow: 'hidden' as const,
    };
  });

  const onMeasure = (event: LayoutChangeEvent) => contentHeight.set(event.nativeEvent.layout.height);
  return { style, onMeasure, isGone: !isOpen && isAtRest && closedHeight === 0 };
};
