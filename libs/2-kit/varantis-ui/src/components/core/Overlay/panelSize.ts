import type { ViewStyle } from 'react-native';
import { OVERLAY_LAYOUT } from './constants';
import { resolveDimension } from './resolveDimension';
import type { OverlayProps, OverlayType } from './types';

/** Lines longer than this are hard to read. */
export const WIDEST_SHEET = 640;
/** As wide as the account's pages: what fits a phone's sheet looks lost in more. */
export const DESKTOP_DIALOG = 500;
const HIGHEST_SHEET = 800;
const WIDEST_MODAL = 560;
const SIDE_MARGIN = 16;

type Caps = Pick<OverlayProps, 'size' | 'maxWidth' | 'maxHeight' | 'scrollable'>;
/** Above a keyboard there may be less room than the panel is high: its content scrolls then. */
const MAY_SHRINK = { flexShrink: 1 } as const;

interface Window {
  width: number;
  height: number;
}

/** The panel's measures. They follow the window, which in a browser may grow while the overlay is open. */
export function panelSize(type: OverlayType, caps: Caps, window: Window, floats = false): ViewStyle {
  if (type === 'sheet') {
    if (!floats) return { flex: 1 };
    const maxHeight = Math.min(window.height - 4 * SIDE_MARGIN, HIGHEST_SHEET);
    // Children that scroll by themselves have no height of their own.
    return { width: WIDEST_SHEET, maxHeight, height: caps.scrollable === false ? maxHeight : undefined };
  }
  const share = (percent: number) => (window.height * percent) / 100;
  const widthCap = resolveDimension(caps.maxWidth, window.width);
  const heightCap = resolveDimension(caps.maxHeight, window.height);
  if (type === 'half-sheet') {
    if (floats) {
      const width = Math.min(widthCap ?? DESKTOP_DIALOG, DESKTOP_DIALOG);
      return {
        ...MAY_SHRINK,
        width,
        minHeight: OVERLAY_LAYOUT.modalMinHeight,
        maxHeight: heightCap ?? share(OVERLAY_LAYOUT.halfSheetMaxHeightPercent),
      };
    }
    return {
      ...MAY_SHRINK,
      width: '100%',
      maxWidth: widthCap ?? WIDEST_SHEET,
      minHeight: share(OVERLAY_LAYOUT.halfSheetMinHeightPercent),
      maxHeight: heightCap ?? share(OVERLAY_LAYOUT.halfSheetMaxHeightPercent),
    };
  }
  const large =
    widthCap === undefined ? Math.min(window.width - 2 * SIDE_MARGIN, WIDEST_MODAL) : Math.min(window.width, 800);
  // On the smallest phones too it stands free of the edges, as its round corners say.
  const small = Math.min(OVERLAY_LAYOUT.modalWidth, window.width - SIDE_MARGIN);
  return {
    ...MAY_SHRINK,
    width: Math.min(caps.size === 'lg' ? large : small, widthCap ?? Infinity, window.width),
    minHeight: OVERLAY_LAYOUT.modalMinHeight,
    maxHeight: heightCap ?? share(OVERLAY_LAYOUT.modalMaxHeightPercent),
  };
}
