/*
 * Draws a swatch filled with the given colour; it takes no presses and reports no change.
 */
import { View } from 'react-native';
import { resolveRawColor } from '../../../theme/resolveRawColor';

/**
 * Used for an empty string as well as for a missing value.
 */
const emptyColor = () =>
  resolveRawColor('fg-default', resolveRawColor('neutrals-black', '#000', 'vrn-light'), 'vrn-light');

export const ColorInput = ({ value }: { value?: string }) => (
  <View className="h-[27px] w-[168px] border border-fg-subtle" style={{ backgroundColor: value || emptyColor() }} />
);
