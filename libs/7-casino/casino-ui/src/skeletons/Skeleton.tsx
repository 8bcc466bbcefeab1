/*
 * Draws a dimmed block with a band of light moving across it, sized by its children or by
 * `className`. One shared value moves the band, so the sweep causes no React renders.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  cancelAnimation,
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { GRADIENT_VERTICAL } from '../brand/colors';

const SWEEP_MS = 1500;
const SHEEN = ['rgba(229,172,142,0)', 'rgba(255,255,255,0.5)', 'rgba(229,172,142,0)'] as const;

/** The light that sweeps over a placeholder and back. It stands still for those who ask for less motion. */
function useSkeleton() {
  const sweep = useSharedValue(0);
  useEffect(() => {
    // -1 repeats without end and `true` runs every other pass backwards, so there and back takes
    // 3000 ms. As it doesn't end by itself, the cleanup has to cancel it.
    sweep.value = withRepeat(withTiming(1, { duration: SWEEP_MS }), -1, true, undefined, ReduceMotion.System);
    return () => cancelAnimation(sweep);
  }, [sweep]);
  // The rotation comes first, so both shifts follow the tilted axes. Halfway, at 0.5, both are 0
  // and the band is centred.
  const sheenStyle = useAnimatedStyle(() => ({
    transform: [
      { rotate: '60deg' },
      { translateX: interpolate(sweep.value, [0, 1], [-80, 80]) },
      { translateY: interpolate(sweep.value, [0, 1], [120, -120]) },
    ],
  }));
  // The sheen's layer is twice as wide and high as the block, so without `overflow-hidden` it
  // would spill over the neighbours.
  return {
    containerClassName: 'relative overflow-hidden opacity-35',
    backgroundStyle: { position: 'absolute', inset: 0, zIndex: 1 } as const,
    sheenStyle: [{ position: 'absolute', inset: '-50%', zIndex: 2 } as const, sheenStyle],
  };
}

/** A block of the size of what is still to come. */
export function Skeleton({ children, className = '' }: { children?: ReactNode; className?: string }) {
  const { containerClassName, backgroundStyle, sheenStyle } = useSkeleton();
  return (
    <View className={`${containerClassName} ${className}`} aria-hidden>
      {children}
      <View className="bg-fg-primary-minimal" style={backgroundStyle} />
      <Animated.View style={sheenStyle}>
        <LinearGradient colors={SHEEN} {...GRADIENT_VERTICAL} style={{ flex: 1 }} />
      </Animated.View>
    </View>
  );
}
