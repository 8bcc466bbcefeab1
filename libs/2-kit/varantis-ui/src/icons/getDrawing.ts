/*
 * Finds the built-in drawing for an icon name by trying the path table, then flags, then lettered
 * marks; the first hit wins, and undefined means that none has it.
 */
import drawings from './drawings.json';
import { FLAG_HEIGHT, FLAG_WIDTH, flagShapes } from './flag';
import { iconKey } from './iconKey';
import { getMark, type Mark } from './mark';

export type Drawing =
  | { kind: 'line' | 'solid'; path: string; width: number; height: number }
  | ({ kind: 'mark' } & Mark)
  | { kind: 'flag'; shapes: string; width: number; height: number };

const paths = drawings as Record<string, string | undefined>;

/** The built-in drawing of an icon name. Icons drawn from it show at once, without a network. */
export const getDrawing = (name: string): Drawing | undefined => {
  const key = iconKey(name);
  const path = paths[key];
  if (path) {
    // The prefix is five characters long and only tells the kind, so it is cut off the path.
    const solid = path.startsWith('fill:');
    return { kind: solid ? 'solid' : 'line', path: solid ? path.slice(5) : path, width: 24, height: 24 };
  }
  const country = /^(?:sports_)?flag_(.+)$/.exec(key)?.[1];
  // An unknown country still gets a flag here, because flagShapes falls back to the placeholder
  // row.
  if (country) return { kind: 'flag', shapes: flagShapes(country), width: FLAG_WIDTH, height: FLAG_HEIGHT };
  const mark = getMark(key);
  return mark && { kind: 'mark', ...mark };
};
