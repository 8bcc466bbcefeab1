/** A window at least this wide shows the form beside a panel. */
const DESKTOP_MIN_WIDTH = 1094;
export const TABLET_MIN_WIDTH = 768;

export const isDesktopWidth = (width: number): boolean => width >= DESKTOP_MIN_WIDTH;
export const isTabletWidth = (width: number): boolean => width >= TABLET_MIN_WIDTH && !isDesktopWidth(width);
