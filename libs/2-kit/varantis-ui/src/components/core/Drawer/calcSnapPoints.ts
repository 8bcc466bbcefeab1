/*
 * Turns measured heights and the owner's sizes into a sorted list of stops, as distances of the
 * drawer's top edge from the top of the window. Sizes are read first, then the open stop is raised
 * or lowered to its limits, and last the stops are clamped and sorted.
 */
import { clamp } from '../Gesture/gestureMath';
import type { DrawerMidPoint, DrawerSize, DrawerSnapPoint } from './types';

/**
 * Also used by useDrawer, which takes the surplus off the content: a header of 30 counts 14 too
 * many.
 */
export const LEAST_HEADER = 44;
const MIN_OPEN_OFFSET = 50;

interface SnapInput {
  windowHeight: number;
  handleHeight: number;
  headerHeight: number;
  footerHeight: number;
  contentHeight: number;
  /** The highest position of the drawer's top edge, "sheet" aside. */
  topPadding: number;
  openValue?: DrawerSize;
  closedValue?: DrawerSize;
  maxOpenHeight?: DrawerSize;
  midPoints?: DrawerMidPoint[];
  disableSheet?: boolean;
}

/** Points of a size, or -1 for one that cannot be read. */
function calcValue(size: DrawerSize, windowHeight: number): number {
  // NaN and the infinities count as unreadable.
  if (typeof size === 'number') return Number.isFinite(size) ? size : -1;
  // No sign is accepted, so "-5px" is unreadable. "20%" of 800 gives 160.
  const match = /^\s*(\d+(?:\.\d+)?)\s*(%|px)?\s*$/.exec(size);
  if (!match) return -1;
  const amount = Number(match[1]);
  return match[2] === '%' ? (amount / 100) * windowHeight : amount;
}

/** The drawer's stops from the lowest on the screen to the highest. */
export function calcSnapPoints(input: SnapInput): DrawerSnapPoint[] {
  const {
    windowHeight,
    handleHeight,
    footerHeight,
    contentHeight,
    topPadding,
    midPoints = [],
    disableSheet = false,
  } = input;
  const header = Math.max(input.headerHeight, LEAST_HEADER);
  const read = (size: DrawerSize) => calcValue(size, windowHeight);

  // An unreadable size gives windowHeight + 1, clamped below to the window's lower edge: nothing
  // stays visible.
  const closed = windowHeight - (input.closedValue ? read(input.closedValue) : handleHeight + header);
  const given = input.openValue ? read(input.openValue) : -1;
  // Endless content gives -Infinity here, which the next step raises to topPadding.
  const fitted = windowHeight - (handleHeight + header + contentHeight + footerHeight);
  let open = given === -1 ? Math.max(fitted, topPadding) : given;
  const tallest = input.maxOpenHeight ? read(input.maxOpenHeight) : -1;
  // The cap also holds for a given openValue.
  if (tallest > 0) open = Math.max(open, windowHeight - tallest);
  open = Math.max(open, disableSheet ? topPadding : MIN_OPEN_OFFSET);

  // The open stop ends at least one point above the closed one: 790 against 744 becomes 743.
  const points: DrawerSnapPoint[] = [
    { name: 'closed', value: clamp(closed, topPadding, windowHeight) },
    { name: 'open', value: clamp(open, topPadding, closed - 1) },
  ];
  for (const { name, value, disabled } of midPoints) {
    if (disabled) continue;
    const position = read(value);
    // An unreadable mid point falls together with the open stop.
    points.push({ name, value: clamp(position === -1 ? open : position, topPadding, closed) });
  }
  if (!disableSheet) points.push({ name: 'sheet', value: 0 });
  // Sorting keeps the order of equal positions.
  return points.sort((a, b) => b.value - a.value);
}
