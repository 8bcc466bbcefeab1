import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const easing = Easing.out(Easing.ease);

interface FillOptions {
  percent: number;
  duration: number;
  onComplete?: () => void;
}

/** The measured bar and its animated fill. A run that a newer one cuts short reports nothing. */
export function useFill({ percent, duration, onComplete }: FillOptions) {
  const [containerWidth, setContainerWidth] = useState(0);
  const [reachedPercent, setReachedPercent] = useState(percent);
  const animatedContainerWidth = useSharedValue(0);
  const fillWidth = useSharedValue(0);

  const arrive = (reached: number) => {
    onComplete?.();
    setReachedPercent(reached);
  };
  const animateTo = (width: number) => {
    fillWidth.set(
      withTiming((percent / 100) * width, { duration, easing }, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(arrive, percent);
      }),
    );
  };

  const onLayout = (event: LayoutChangeEvent) => {
    const { width } = event.nativeEvent.layout;
    setContainerWidth(width);
    animatedContainerWidth.set(width);
    animateTo(width);
  };

  useEffect(() => {
    // Before the first layout there is nothing to fill; that layout starts the animation.
    if (containerWidth > 0) animateTo(containerWidth);
    // A new width is animated by the layout itself.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [percent]);

  return { containerWidth, animatedContainerWidth, fillWidth, reachedPercent, onLayout };
}
