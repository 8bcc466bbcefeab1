import { isTabletWidth, TABLET_MIN_WIDTH } from '@varantis/sign-up-journey/views';
import { Platform, useWindowDimensions } from 'react-native';

/** A phone build knows no desktop: a wide device is a tablet there. */
export function useIsTablet(): boolean {
  const { width } = useWindowDimensions();
  return Platform.OS === 'web' ? isTabletWidth(width) : width >= TABLET_MIN_WIDTH;
}
