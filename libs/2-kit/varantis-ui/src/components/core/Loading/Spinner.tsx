/*
 * Draws a turning ring, with a caption below it when there is a label. The ring is a vector path
 * filled with the variant's colour, and the view around it turns, not the path itself. The whole
 * is announced as one progress bar under a fixed name, whatever the caption says.
 */
import { memo } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useAnimation } from '../../../hooks/useAnimation';
import { Display } from '../Typography/Typography';
import { LoadingStyles } from './loadingStyles';
import { busyAccessibility, type LoadingVariant, type SpinnerSize } from './types';
import { useIndicatorColor } from './useIndicatorColor';

const pixelSizes: Record<SpinnerSize, number> = { xs: 12, sm: 20, md: 24, lg: 36, xl: 48, '2xl': 64 };

// A ring around (21.2783, 24), 19 to 24 from its centre, open on the left.
const ring =
  'M4.78565 33.4401L0.547852 36.1011A24 24 0 1 0 2.94097 8.51556L6.61951 11.9111A19 19 0 1 1 4.78565 33.4401Z';

interface SpinnerSvgProps {
  variant?: LoadingVariant;
  width?: number;
  height?: number;
}

/**
 * The drawing is 43 by 48 and keeps its proportions: in a square of 24 it is scaled by 0.5 to 21.5
 * by 24 and centred.
 */
const SpinnerSvg = memo(function SpinnerSvg({ variant, width = 48, height = 48 }: SpinnerSvgProps) {
  const color = useIndicatorColor('spinner', variant);
  return (
    <Svg width={width} height={height} viewBox="0 0 43 48" fill="none">
      <Path d={ring} fill={color} />
    </Svg>
  );
});

interface SpinnerProps {
  variant?: LoadingVariant;
  size?: SpinnerSize;
  label?: string;
  _labelSize?: 'xs-bold' | 'sm-bold' | 'md-bold';
}

export function Spinner({ variant = 'default', size = 'md', label, _labelSize = 'xs-bold' }: SpinnerProps) {
  // An omitted size is "md", so 24; a size that the table lacks, possible only past the type
  // check, gives 48.
  const pixels = pixelSizes[size] ?? 48;
  const classes = LoadingStyles({ variant });
  // A full turn ends where it began, so with linear easing the repeats join without a jerk.
  const { ref, style } = useAnimation({
    initial: { rotate: 0 },
    animate: { rotate: 360 },
    transition: { duration: 1000, easing: 'linear', repeat: -1 },
  });
  return (
    <View className={classes.container()} {...busyAccessibility}>
      <Animated.View ref={ref} style={[{ width: pixels, height: pixels }, style]}>
        <SpinnerSvg variant={variant} width={pixels} height={pixels} />
      </Animated.View>
      {label ? (
        <Display
          size={_labelSize}
          color={variant === 'inverse' ? 'text-fg-inverse' : 'text-fg-default'}
          className={classes.label()}
        >
          {label}
        </Display>
      ) : null}
    </View>
  );
}
