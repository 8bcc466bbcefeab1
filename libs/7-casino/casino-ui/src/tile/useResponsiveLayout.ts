/*
 * Derives layout flags from the window's width; 768 itself already counts as desktop.
 */
import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';

export function useResponsiveLayout() {
  const { width } = useWindowDimensions();
  return useMemo(() => ({ width, isDesktop: width >= 768, isWide: width >= 1094 }), [width]);
}
