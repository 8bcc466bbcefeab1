import { Platform, useWindowDimensions } from 'react-native';

/** A web window at least this wide gets the desktop layout. */
const DESKTOP_BREAKPOINT = 1094;

/** Never true in the phone app, however wide the device. */
export function useIsDesktopWeb(): boolean {
  const { width } = useWindowDimensions();
  return Platform.OS === 'web' && width >= DESKTOP_BREAKPOINT;
}
