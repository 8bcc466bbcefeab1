import type { ViewStyle } from 'react-native';

/** The phone draws moving views apart from the rest by itself. */
export const ownLayer: { moving?: ViewStyle; fading?: ViewStyle } = {};
