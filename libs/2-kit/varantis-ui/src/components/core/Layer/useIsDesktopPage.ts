import { Platform, useWindowDimensions } from 'react-native';

/** As wide as the app's desktop layout. */
const DESKTOP_WIDTH = 1094;

/** In a desktop's window a sheet stands in the middle, as dialogs do there, and not at its lower edge. */
export function useIsDesktopPage(): boolean {
  const { width } = useWindowDimensions();
  return Platform.OS === 'web' && width >= DESKTOP_WIDTH;
}
