/** Durations in milliseconds. */
export const OVERLAY_ANIMATION = {
  halfSheetIn: 250,
  halfSheetOut: 200,
  fadeIn: 300,
  fadeOut: 300,
} as const;

/**
 * Lengths are in points; the Percent entries are shares of the window's height, so 80 of 844 gives
 * 675.2.
 */
export const OVERLAY_LAYOUT = {
  modalWidth: 327,
  modalMaxHeightPercent: 80,
  halfSheetMaxHeightPercent: 80,
  halfSheetMinHeightPercent: 33,
  modalMinHeight: 120,
  defaultZIndex: 9999,
  contentGap: 16,
  ctaStickyBottomPadding: 20,
} as const;
