/*
 * Turns the overlay's type, the caller's caps and the window's size into the panel's style. A
 * sheet gets no measures here, a half-sheet fills the width up to a cap, and other types get a
 * width in numbers.
 */
import type { ViewStyle } from 'react-native';
import { OVERLAY_LAYOUT } from './constants';
import { resolveDimension } from './resolveDimension';
import type { OverlayProps, OverlayType } from './types';

/** Lines longer than this are hard to read. */
export const WIDEST_SHEET = 640;
const WIDEST_MODAL = 560;
const SIDE_MARGIN = 16;

type Caps = Pick<OverlayProps, 'size' | 'maxWidth' | 'maxHeight'>;
interface Window {
  width: number;
  height: number;
}

/** The panel's measures. They follow the window, which in a browser may grow while the overlay is open. */
export function panelSize(type: OverlayType, caps: Caps, window: Window): ViewStyle {
  if (type === 'sheet') return {};
  // For example, 50 percent of a window 800 high is 400.
  const share = (percent: number) => (window.height * percent) / 100;
  const widthCap = resolveDimension(caps.maxWidth, window.width);
  const heightCap = resolveDimension(caps.maxHeight, window.height);
  if (type === 'half-sheet') {
    return {
      width: '100%',
      maxWidth: widthCap ?? WIDEST_SHEET,
      minHeight: share(OVERLAY_LAYOUT.halfSheetMinHeightPercent),
      maxHeight: heightCap ?? share(OVERLAY_LAYOUT.halfSheetMaxHeightPercent),
    };
  }
  // Without a cap, a window of 400 gives 368 and one of 1000 gives 560. With a cap of 700 in a
  // window of 1000 this is 800, and the cap cuts it to 700 below.
  const large =
    widthCap === undefined ? Math.min(window.width - 2 * SIDE_MARGIN, WIDEST_MODAL) : Math.min(window.width, 800);
  // Infinity stands for "no cap", as Math.min would return NaN for undefined. The window's width
  // is the last bound.
  return {
    width: Math.min(caps.size === 'lg' ? large : OVERLAY_LAYOUT.modalWidth, widthCap ?? Infinity, window.width),
    minHeight: OVERLAY_LAYOUT.modalMinHeight,
    maxHeight: heightCap ?? share(OVERLAY_LAYOUT.modalMaxHeightPercent),
  };
}
