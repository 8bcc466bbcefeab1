import { cx } from '@varantis/ui/styling';
import { Icon } from '@varantis/ui/Icon';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** In points. */
const SWIPE_THRESHOLD = -80;
/** In points per second. */
const VELOCITY_THRESHOLD = -500;
const SLIDE_OUT_MS = 100;
const RETURN_MS = 200;

const CORNERS = { standalone: 'rounded-md', middle: '', last: 'rounded-b-md' };

interface SwipeToRemoveProps {
  onRemove: () => void;
  /** Where the row stands in its card. */
  position?: keyof typeof CORNERS;
  children: ReactNode;
}

/** A row that a swipe to the left takes out. It stays away once it has gone: whoever draws it takes it off the list. */
export function SwipeToRemove({ onRemove, position = 'standalone', children }: SwipeToRemoveProps) {
  const { width } = useWindowDimensions();
  const offset = useSharedValue(0);
  const isRemoving = useSharedValue(false);

  const pan = Gesture.Pan()
    // Up and down belong to the list.
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .onUpdate(({ translationX }) => {
      if (!isRemoving.get()) offset.set(Math.min(0, translationX));
    })
    .onEnd(({ translationX, velocityX }) => {
      if (isRemoving.get()) return;
      if (translationX >= SWIPE_THRESHOLD && velocityX >= VELOCITY_THRESHOLD) {
        offset.set(withTiming(0, { duration: RETURN_MS }));
        return;
      }
      isRemoving.set(true);
      offset.set(
        withTiming(-width, { duration: SLIDE_OUT_MS }, (isFinished) => {
          if (isFinished) scheduleOnRN(onRemove);
        }),
      );
    })
    // Taken over by the system or by another gesture, it ends without `onEnd`.
    .onFinalize((_event, hasEnded) => {
      if (!hasEnded && !isRemoving.get()) offset.set(withTiming(0, { duration: RETURN_MS }));
    });

  const rowStyle = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  const layerStyle = useAnimatedStyle(() => ({ opacity: offset.get() < 0 ? 1 : 0 }));
  const corners = CORNERS[position];
  return (
    <View className={cx('overflow-hidden', corners)}>
      <Animated.View
        aria-hidden
        style={layerStyle}
        className={cx('absolute inset-0 items-end justify-center bg-status-negative pr-lg', corners)}
      >
        <Icon name="icon_ui_trash" size="md" color="fg-inverse" decorative />
      </Animated.View>
      <GestureDetector gesture={pan}>
        <Animated.View style={rowStyle}>{children}</Animated.View>
      </GestureDetector>
    </View>
  );
}
