import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { angleToStartEnd } from './angleToStartEnd';
import { type ColorStop, fillStopPositions } from './fillStopPositions';

interface TokenBackgroundProps {
  /** Two or more. */
  stops: readonly ColorStop[];
  /** As in CSS: from top to bottom unless given. */
  angle?: number;
}

/** Fills its parent with a gradient whose colours follow the theme. */
export function TokenBackground({ stops, angle = 180 }: TokenBackgroundProps) {
  const resolveColor = useResolveRawColor();
  const [first, second, ...more] = fillStopPositions(stops);
  if (!first || !second) return null;
  return (
    <LinearGradient
      pointerEvents="none"
      style={StyleSheet.absoluteFill}
      colors={[resolveColor(first.color), resolveColor(second.color), ...more.map(({ color }) => resolveColor(color))]}
      locations={[first.position / 100, second.position / 100, ...more.map(({ position }) => position / 100)]}
      {...angleToStartEnd(angle)}
    />
  );
}
