import type { ViewStyle } from 'react-native';

/** Without a layer of its own, a browser paints a panel anew for every point that a finger moves it. */
export const ownLayer: { moving?: ViewStyle; fading?: ViewStyle } = {
  moving: { willChange: 'transform' } as ViewStyle,
  fading: { willChange: 'opacity' } as ViewStyle,
};
