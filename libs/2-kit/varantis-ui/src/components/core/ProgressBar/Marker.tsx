/*
 * Places a text badge over the end of the fill. The layout callback stores the badge's measured
 * size in shared values, and the animated style combines it with the fill's width on every change.
 * The badge therefore follows the animation without a React render.
 */
import type { LayoutChangeEvent } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { Body } from '../Typography/Typography';
import { Bar } from './Bar';
import { type BarStatus, progressBarColors, SIZE_TO_HEIGHT, TICK_HEIGHT } from './progressBarStyles';
import type { BarSize } from './types';

interface MarkerProps {
  text: string;
  status: BarStatus;
  size: BarSize;
  hasTicks: boolean;
  fillWidth: SharedValue<number>;
  containerWidth: SharedValue<number>;
}

/** The badge that rides on the end of the fill, and never past either end of the bar. */
export function Marker({ text, status, size, hasTicks, fillWidth, containerWidth }: MarkerProps) {
  // Zero until the first layout; the style keeps the badge transparent until then, as it can't be
  // centred without its width.
  const width = useSharedValue(0);
  const height = useSharedValue(0);
  const barHeight = SIZE_TO_HEIGHT[size];
  // With ticks the bar sits in the middle of a taller row, so the badge moves down by half the
  // difference: ticks of 16 over a bar of 8 would give 4.
  const ticksOffset = hasTicks ? (TICK_HEIGHT[size] - barHeight) / 2 : 0;

  const onLayout = (event: LayoutChangeEvent) => {
    width.set(event.nativeEvent.layout.width);
    height.set(event.nativeEvent.layout.height);
  };
  // The clamp holds the badge's centre, so half of it may stand out at an end. With a fill of 250,
  // a container of 200 and a badge of 30, `left` is 200 - 15 = 185.
  const style = useAnimatedStyle(() => ({
    left: Math.min(Math.max(fillWidth.get(), 0), containerWidth.get()) - width.get() / 2,
    top: (barHeight - height.get()) / 2 + ticksOffset,
    opacity: width.get() > 0 ? 1 : 0,
  }));
  const colors = progressBarColors.status[status];
  return (
    <Animated.View onLayout={onLayout} style={[{ position: 'absolute', zIndex: 3 }, style]}>
      <Bar color={colors.badge} className="absolute inset-0 h-full rounded-full" />
      <Body size="xs-bold" color={colors.badgeText} className="px-1.5" numberOfLines={1}>
        {text}
      </Body>
    </Animated.View>
  );
}
