/*
 * Writes a drawing as SVG text: `drawingSvg` opens the element at the drawing's size and fills it
 * according to its kind, leaving marks to `markShapes`.
 */
import type { Drawing } from './getDrawing';

export const STROKE_WIDTH = 2;

/**
 * One pass over the text, so the ampersands it adds are not escaped again.
 */
const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const markShapes = ({ text, fill, ink, width, height }: Extract<Drawing, { kind: 'mark' }>, color: string) => {
  const room = width - (fill ? 8 : 0);
  // Long text shrinks to fit: on a card 38 wide, six letters get 30 / 3.24, about 9.3, while two
  // stay at 15.
  const fontSize = Math.min(15, room / (text.length * 0.54));
  // The inset of 0.5 keeps the whole outline inside the view box.
  const card = fill ? `<rect x="0.5" y="0.5" width="${width - 1}" height="${height - 1}" rx="4" fill="${fill}" stroke="#00000022"/>` : '';
  const baseline = height / 2 + fontSize * 0.36;
  return `${card}<text x="${width / 2}" y="${baseline.toFixed(1)}" text-anchor="middle" font-family="RobotoCondensedBold, sans-serif" font-weight="700" font-size="${fontSize.toFixed(1)}" fill="${ink ?? color}">${escape(text)}</text>`;
};

/** A drawing as the text of an SVG file. */
export const drawingSvg = (drawing: Drawing, color = 'currentColor'): string => {
  const { width, height } = drawing;
  const head = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`;
  switch (drawing.kind) {
    case 'line':
      return `${head} fill="none" stroke="${color}" stroke-width="${STROKE_WIDTH}" stroke-linecap="round" stroke-linejoin="round"><path d="${drawing.path}"/></svg>`;
    case 'solid':
      return `${head} fill="${color}"><path d="${drawing.path}"/></svg>`;
    // A flag brings its own markup, so `color` has no part in it.
    case 'flag':
      return `${head}>${drawing.shapes}</svg>`;
    case 'mark':
      return `${head}>${markShapes(drawing, color)}</svg>`;
  }
};
