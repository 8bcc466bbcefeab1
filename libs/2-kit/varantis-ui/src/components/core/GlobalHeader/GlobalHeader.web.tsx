/*
 * Picks the browser's header by window width and hands the props on unchanged.
 */
import { useWindowDimensions } from 'react-native';
import { GlobalHeaderMobile } from './GlobalHeaderMobile';
import { GlobalHeaderWeb } from './GlobalHeaderWeb';
import type { GlobalHeaderProps } from './types';

/** From here on a window is a desktop's. */
const WIDE = 1094;

export function GlobalHeader(props: GlobalHeaderProps) {
  const { width } = useWindowDimensions();
  // A resize across 1094 mounts the other layout afresh, so state held inside the old one is lost.
  return width >= WIDE ? <GlobalHeaderWeb {...props} /> : <GlobalHeaderMobile {...props} />;
}
