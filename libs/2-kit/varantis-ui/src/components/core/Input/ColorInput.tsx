/*
 * Shows a colour string as a filled box; it takes no presses and reports no changes.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { resolveRawColor } from '../../../theme/resolveRawColor';

const emptyColor = () =>
  resolveRawColor('fg-default', resolveRawColor('neutrals-black', '#000', 'vrn-light'), 'vrn-light');

/**
 * An empty string counts as no colour, so emptyColor() fills in.
 */
export const ColorInput = ({ ref, value }: { ref?: Ref<View>; value?: string }) => (
  <View
    ref={ref}
    className="h-[27px] w-[168px] border border-fg-subtle"
    style={{ backgroundColor: value || emptyColor() }}
  />
);
