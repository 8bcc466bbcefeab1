/*
 * Draws a row of three round dots that fade one after another, announced together as one progress
 * bar. The size is turned into classes by the style table, and each dot reads its pixels back from
 * those classes, because it is drawn with inline styles. The colour follows the variant. Without
 * animation the fade's style is left out, so the dots stay at full opacity.
 */
import { memo } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useAnimation } from '../../../hooks/useAnimation';
import { LoadingStyles } from './loadingStyles';
import { busyAccessibility, type DotsSize, type LoadingVariant } from './types';
import { useIndicatorColor } from './useIndicatorColor';

/**
 * Counted from 1, as the delay is (index - 1) * 250: 0, 250 and 500 ms.
 */
const indexes = [1, 2, 3];

interface DotProps {
  index: number;
  variant?: LoadingVariant;
  className?: string;
  animation?: boolean;
}

/**
 * Takes the first width class at four pixels a step: "rounded-full w-3 h-3" gives 3 * 4 = 12.
 * Without such a class the result is 12 as well, the same as for "md".
 */
function dotSize(className: string): number {
  const width = /w-(\d+)/.exec(className)?.[1];
  return width === undefined ? 12 : Number(width) * 4;
}

const Dot = memo(function Dot({ index, variant, className = '', animation = true }: DotProps) {
  const size = dotSize(className);
  const { ref, style } = useAnimation({
    initial: { opacity: 1 },
    animate: { opacity: 0.1 },
    // The second and third start later, so that the fade travels along the row.
    transition: { duration: 700, easing: 'linear', delay: (index - 1) * 250, repeat: -1, repeatReverse: true },
    autoPlay: animation,
  });
  const backgroundColor = useIndicatorColor('dot', variant);
  return (
    <Animated.View
      ref={ref}
      style={[{ width: size, height: size, borderRadius: 9999, backgroundColor }, animation && style]}
    />
  );
});

interface DotsProps {
  variant?: LoadingVariant;
  size?: DotsSize;
  animation?: boolean;
}

export const Dots = memo(function Dots({ variant = 'default', size = 'md', animation = true }: DotsProps) {
  const classes = LoadingStyles({ dotSize: size, variant });
  return (
    <View className={classes.dotsContainer()} {...busyAccessibility}>
      {indexes.map((index) => (
        <Dot
          key={`loading-dot-${index}`}
          index={index}
          variant={variant}
          className={classes.dot()}
          animation={animation}
        />
      ))}
    </View>
  );
});
