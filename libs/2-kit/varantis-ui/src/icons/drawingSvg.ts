import { Platform } from 'react-native';
import type { Drawing } from './getDrawing';
import { measureLetters } from './measureLetters';

type Artwork = Extract<Drawing, { kind: 'flag' | 'mark' }>;

/** The phone looks a font up by one name; a browser needs something to show until it is there. */
export const MARK_FONT = Platform.OS === 'web' ? 'RobotoCondensedBold, sans-serif' : 'RobotoCondensedBold';

const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const markShapes = (mark: Extract<Artwork, { kind: 'mark' }>, color: string) => {
  const { text, under, fill, ink, width, height, fontSize } = mark;
  const length = (measureLetters(text) * fontSize).toFixed(1);
  // The given length keeps a logo inside its box whatever font it is drawn in.
  const line = (letters: string, size: number, baseline: number, adjust: string) =>
    `<text x="${width / 2}" y="${baseline.toFixed(1)}" text-anchor="middle" textLength="${length}" lengthAdjust="${adjust}" font-family="${MARK_FONT}" font-weight="700" font-size="${size.toFixed(1)}" fill="${ink ?? color}">${escape(letters)}</text>`;
  const card = fill
    ? `<rect x="0.5" y="0.5" width="${width - 1}" height="${height - 1}" rx="4" fill="${fill}" stroke="#00000022"/>`
    : '';
  if (under) {
    // Spread to the first line's width, never squeezed into it.
    const underSize = Math.min(0.53, measureLetters(text) / measureLetters(under)) * fontSize;
    return card + line(text, fontSize, 13, 'spacingAndGlyphs') + line(under, underSize, 22, 'spacing');
  }
  return card + line(text, fontSize, height / 2 + fontSize * 0.36, 'spacingAndGlyphs');
};

/** A flag or a lettered logo as the text of an SVG file. */
export const drawingSvg = (drawing: Artwork, color: string): string => {
  const { width, height } = drawing;
  const shapes = drawing.kind === 'flag' ? drawing.shapes : markShapes(drawing, color);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${shapes}</svg>`;
};
