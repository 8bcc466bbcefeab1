/**
 * The sheet takes 85% of the window's height, at most 640.
 */
const TALLEST = 640;

export const loginSheetHeight = (windowHeight: number): number => Math.min(TALLEST, Math.round(windowHeight * 0.85));
