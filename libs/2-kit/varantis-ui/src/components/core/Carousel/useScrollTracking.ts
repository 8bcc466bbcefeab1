import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { NativeScroll } from './types';

/**
 * Scroll events of the two lists. They keep the first handlers they are given, so these stay the
 * same for the list's lifetime and reach the scroll model through a reference to the latest one.
 */
export function useScrollTracking(nativeScroll: NativeScroll) {
  const latest = useRef(nativeScroll);
  useEffect(() => {
    latest.current = nativeScroll;
  });
  const lastOffset = useRef(0);

  const [handlers] = useState(() => ({
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const offset = nativeEvent.contentOffset.x;
      const before = lastOffset.current;
      lastOffset.current = offset;
      const model = latest.current;
      model.contentWidth.set(nativeEvent.contentSize.width);
      model.layoutWidth.set(nativeEvent.layoutMeasurement.width);
      model.calcIndexAndUpdate(offset, offset > before ? 'right' : offset < before ? 'left' : undefined);
    },
    onItemLayout: (index: number, event: LayoutChangeEvent) => latest.current.handleItemLayout(index, event),
    onMomentumScrollEnd: () => latest.current.handleMomentumScrollEnd(),
  }));
  return handlers;
}
