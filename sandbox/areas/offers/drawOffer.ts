/*
 * Draws the picture of an offer as an SVG string, in one of five shapes. The shape gives the size
 * and the place of the motif, and the offer's motif gives the drawing and its three colours.
 * drawOffer layers a gradient, a glow and the motif, and adds the headline for shapes that are
 * shown by themselves. The same input gives the same picture, as nothing is kept between calls.
 */
import type { OfferCopy } from './copy';

/** The width and height of each place that a picture is made for. Its left half stays calm, for the words. */
export const SHAPES = {
  banner: [1200, 300],
  slim: [1200, 132],
  card: [1000, 400],
  tile: [1200, 450],
  panel: [1000, 500],
} as const;
export type Shape = keyof typeof SHAPES;

/** Where the motif stands, and how large. What is too wide for its place loses its left end. */
const PLACES = {
  banner: [1050, 150, 0.7],
  slim: [1080, 66, 0.4],
  card: [760, 200, 1.25],
  tile: [940, 225, 1.45],
  panel: [770, 250, 1.5],
} as const;
/** Shown by themselves, so their words are in them. */
const LETTERED: readonly Shape[] = ['tile', 'panel'];

/**
 * In order: where the background gradient starts, where it ends, and the light colour for the
 * glow, the motif and the short bar above the lettering.
 */
const COLORS = {
  floodlights: ['#06382c', '#0b6b4c', '#7df0b4'],
  boost: ['#10205c', '#2b4fd0', '#9fc2ff'],
  coins: ['#3b2103', '#a35f0c', '#ffd27a'],
  club: ['#17131f', '#4a3566', '#d9c08a'],
} as const;
/** The main brand's green is nobody else's. */
const BROCKFIELD_FLOODLIGHTS = ['#0a2254', '#1648a8', '#9cc2ff'] as const;

const row = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

/** Drawn around 0, 0 and about 200 wide. */
const motifs: Record<OfferCopy['motif'], (light: string) => string> = {
  // Three beams, nine lamps in a grid of 3 by 3, and a ball. Lamp 5 is in column 2 of row 1, so it
  // lands at 26, -90.
  floodlights: (light) =>
    `<g fill="${light}">${row(3, (i) => `<path opacity=".16" d="M${i * 70 - 70}-90l${90 - i * 40} 260h-${150}z"/>`)}${row(
      9,
      (i) => `<circle cx="${(i % 3) * 26 - 26}" cy="${Math.floor(i / 3) * 22 - 112}" r="9"/>`,
    )}</g><g fill="none" stroke="#fff" stroke-width="5" opacity=".85"><ellipse cx="0" cy="70" rx="92" ry="54" fill="#8a4b24"/><path d="M-44 70h88M-28 58v24M-9 58v24M9 58v24M28 58v24"/></g>`,
  // Three arrows, each 62 lower and fainter than the last, with opacities of 0.9, 0.62 and 0.34.
  boost: (light) =>
    row(
      3,
      (i) => `<path fill="${light}" opacity="${0.9 - i * 0.28}" d="M0 ${i * 62 - 110}l86 78v44l-86-78-86 78v-44z"/>`,
    ),
  // Stacked from the bottom up, from y 84 to -36, because each coin has to cover part of the one
  // drawn before it.
  coins: (light) =>
    row(
      5,
      (i) =>
        `<g transform="translate(${(i % 2) * 16 - 8} ${84 - i * 30})"><ellipse rx="86" ry="30" fill="#7a4306"/><ellipse cy="-12" rx="86" ry="30" fill="${light}"/><ellipse cy="-12" rx="62" ry="20" fill="none" stroke="#a35f0c" stroke-width="4"/></g>`,
    ),
  club: (light) =>
    `<g fill="none" stroke="${light}" stroke-width="8"><path d="M0-100l100 100L0 100-100 0z"/><path d="M0-64L64 0 0 64-64 0z" stroke-width="4"/></g><path fill="${light}" d="M0-34l10 24 26 2-20 17 6 25-22-14-22 14 6-25-20-17 26-2z"/>`,
};

/**
 * Baselines are 66 apart from y 230, so a fourth line at 428 is the last that fits the tile's
 * height of 450.
 */
const lettering = (words: readonly string[], light: string) =>
  `<g font-family="sans-serif" font-weight="800" fill="#fff">${words
    .map((line, index) => `<text x="64" y="${230 + index * 66}" font-size="58">${line}</text>`)
    .join('')}</g><path fill="${light}" d="M64 140h90v10H64z"/>`;

/** Lines of a width that fits beside the motif. */
function breakLines(text: string): string[] {
  // A word joins the last line if the two and their space make at most 14 characters, and a longer
  // word gets a line to itself, uncut. "Your $250 Club Welcome" becomes "Your $250 Club", exactly
  // 14, and "Welcome".
  const lines: string[] = [];
  for (const word of text.split(' ')) {
    const last = lines.at(-1);
    if (last !== undefined && `${last} ${word}`.length <= 14) lines[lines.length - 1] = `${last} ${word}`;
    else lines.push(word);
  }
  return lines;
}

export function drawOffer(
  { motif, headline }: Pick<OfferCopy, 'motif' | 'headline'>,
  shape: Shape,
  brand?: string,
): string {
  const [width, height] = SHAPES[shape];
  // The brand changes the colours of this motif alone; the others look the same for each brand.
  const isBrockfields = brand === 'bq' && motif === 'floodlights';
  const [dark, mid, light] = isBrockfields ? BROCKFIELD_FLOODLIGHTS : COLORS[motif];
  const [x, y, scale] = PLACES[shape];
  // Translating before scaling keeps the motif's centre at x, y whatever its size. The clip cuts
  // off what runs over the edge and rounds the corners of the panel only. The glow grows with the
  // motif: at the card's scale of 1.25 its radius is 325.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs><linearGradient id="g" x2="1" y2=".4"><stop stop-color="${dark}"/><stop offset="1" stop-color="${mid}"/></linearGradient><radialGradient id="r"><stop stop-color="${light}" stop-opacity=".35"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient><clipPath id="c"><rect width="${width}" height="${height}" rx="${shape === 'panel' ? 28 : 0}"/></clipPath></defs><g clip-path="url(#c)"><path fill="url(#g)" d="M0 0h${width}v${height}H0z"/><circle cx="${x}" cy="${y}" r="${260 * scale}" fill="url(#r)"/><g transform="translate(${x} ${y}) scale(${scale})">${motifs[motif](light)}</g>${LETTERED.includes(shape) ? lettering(breakLines(headline), light) : ''}</g></svg>`;
}
