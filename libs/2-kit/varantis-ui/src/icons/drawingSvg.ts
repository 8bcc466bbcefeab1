import type { Drawing } from './getDrawing';
import { measureLetters } from './measureLetters';

type Artwork = Extract<Drawing, { kind: 'flag' | 'mark' }>;

const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const markShapes = (mark: Extract<Artwork, { kind: 'mark' }>, color: string, font: string) => {
  const { text, under, fill, ink, width, height, fontSize } = mark;
  const length = (measureLetters(text) * fontSize).toFixed(1);
  // The given length keeps a logo inside its box whatever font it is drawn in.
  const line = (letters: string, size: number, baseline: number, adjust: string) =>
    `<text x="${width / 2}" y="${baseline.toFixed(1)}" text-anchor="middle" textLength="${length}" lengthAdjust="${adjust}" font-family="${font}" font-weight="700" font-size="${size.toFixed(1)}" fill="${ink ?? color}">${escape(letters)}</text>`;
  const card = fill
    ? `<rect x="0.5" y="0.5" width="${width - 1}" height="${height - 1}" rx="4" fill="${fill}" stroke="#00000022"/>`
    : '';
  if (under) return card + line(text, fontSize, 13, 'spacingAndGlyphs') + line(under, fontSize * 0.53, 22, 'spacing');
  return card + line(text, fontSize, height / 2 + fontSize * 0.36, 'spacingAndGlyphs');
};

/** A flag or a lettered logo as the text of an SVG file. */
export const drawingSvg = (drawing: Artwork, color: string, font: string): string => {
  const { width, height } = drawing;
  const shapes = drawing.kind === 'flag' ? drawing.shapes : markShapes(drawing, color, font);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${shapes}</svg>`;
};
