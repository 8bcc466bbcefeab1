/*
 * Turns a country key into the SVG shapes of a small flag, without the enclosing svg element. A
 * table row holds a direction, the stripe colours and, if wanted, an emblem kind followed by its
 * colour. The stripes share the box evenly, and the emblem comes last so that it is painted over
 * them.
 */
import table from './iconTable.json';

export const FLAG_WIDTH = 24;
export const FLAG_HEIGHT = 16;

const flags = table.flags as Record<string, string[]>;
const EMBLEMS = ['canton', 'disc', 'cross', 'plus'];

const rect = (x: number, y: number, width: number, height: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}"/>`;

const emblem = (kind: string, fill: string) => {
  if (kind === 'canton') return rect(0, 0, 10, 8, fill);
  if (kind === 'disc') return `<circle cx="12" cy="8" r="4" fill="${fill}"/>`;
  const upright = kind === 'cross' ? 7 : 10.5;
  return rect(upright, 0, 3, FLAG_HEIGHT, fill) + rect(0, 6.5, FLAG_WIDTH, 3, fill);
};

/** Stripes and one emblem at most: recognisable at the size of a line of text. */
export const flagShapes = (country: string): string => {
  const [direction, ...parts] = flags[country] ?? flags['placeholder'] ?? [];
  const at = parts.findIndex((part) => EMBLEMS.includes(part));
  const stripes = at < 0 ? parts : parts.slice(0, at);
  // Three colours with "v" make stripes 24 / 3 = 8 wide; without stripes the step is Infinity but
  // never used.
  const step = (direction === 'v' ? FLAG_WIDTH : FLAG_HEIGHT) / stripes.length;
  const drawn = stripes.map((fill, index) =>
    direction === 'v' ? rect(index * step, 0, step, FLAG_HEIGHT, fill) : rect(0, index * step, FLAG_WIDTH, step, fill),
  );
  return drawn.join('') + (at < 0 ? '' : emblem(parts[at] ?? '', parts[at + 1] ?? ''));
};
