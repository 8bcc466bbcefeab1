import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { type ColorStop, fillStopPositions } from './fillStopPositions';

/** Fills its parent, from top to bottom, with a gradient of two or more colours that follow the theme. */
export function TokenBackground({ stops }: { stops: readonly ColorStop[] }) {
  const resolveColor = useResolveRawColor();
  const [first, second, ...more] = fillStopPositions(stops);
  if (!first || !second) return null;
  return (
    <LinearGradient
      pointerEvents="none"
      style={StyleSheet.absoluteFill}
      colors={[resolveColor(first.color), resolveColor(second.color), ...more.map(({ color }) => resolveColor(color))]}
      locations={[first.position / 100, second.position / 100, ...more.map(({ position }) => position / 100)]}
    />
  );
}
