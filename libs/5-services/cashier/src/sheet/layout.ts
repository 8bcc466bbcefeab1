import { useDrawerSpace } from '@varantis/ui/Drawer';
import { Platform, useWindowDimensions } from 'react-native';

/** Of the window's height. */
const SHARE = Platform.OS === 'web' ? 0.8 : 0.85;

/** For a view that fills the sheet: what reached below it, or behind the keyboard, could not be scrolled to. */
export function useFullHeight(share = SHARE): number {
  const { height } = useWindowDimensions();
  return Math.min(height * share, useDrawerSpace());
}
