/*
 * Resolves both colours to raw values, tints them by colour type, and paints either one flat View
 * or a linear gradient across the whole box.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { angleToStartEnd } from './angleToStartEnd';
import type { BackgroundBaseProps } from './buildBackgroundStyles';
import { getDirection, getStopLocations } from './gradientTable';
import { processColor } from './processColor';

/** The phone has neither variables nor gradients in a style: colours are resolved, then painted. */
export const BackgroundBase = (props: BackgroundBaseProps) => {
  const { colorType, colorMode, gradient, gradientSharpness, width, height, style } = props;
  const resolveColor = useResolveRawColor();
  // An empty string counts as missing, so the fallback is tried next, and with neither the result
  // starts from 'transparent'. Resolving comes before tinting, so that the tint is given a colour
  // and not a token's name.
  const paint = (color?: string | null, fallback?: string) =>
    processColor(colorType, resolveColor(color || fallback, color || fallback || 'transparent'));
  const primary = paint(props.primaryColor, props.fallbackPrimaryColor);
  const secondary = paint(props.secondaryColor, props.fallbackSecondaryColor);
  const box = [{ width, height }, style];

  // Anything but 'both' is one flat colour, the secondary unless the mode is 'primary'.
  if (colorMode !== 'both') {
    return (
      <View
        className="absolute inset-0"
        style={[{ backgroundColor: colorMode === 'primary' ? primary : secondary }, box]}
      />
    );
  }
  return (
    <View className="absolute inset-0" style={box}>
      <LinearGradient
        style={{ flex: 1 }}
        colors={[primary, secondary]}
        locations={getStopLocations(gradientSharpness)}
        {...angleToStartEnd(getDirection(gradient).angle)}
      />
    </View>
  );
};
