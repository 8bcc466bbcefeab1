import { useWindowDimensions } from 'react-native';

/** In points. */
export const HORIZONTAL_PADDING_TOTAL = 32;
export const TILE_GAP = 12;
export const GRID_GAP = 12;
/** What a row of small tiles shows at once on a phone: the cut one says that there are more. */
export const MOBILE_SLIDES_TO_SHOW = 2.75;
export const DEFAULT_DESKTOP_MAX_WIDTH = 1440;

/** The smaller side of the window, so that tiles keep their size when a phone is turned. */
export function useTileLayoutWidth(): number {
  const { width, height } = useWindowDimensions();
  return Math.min(width, height);
}
