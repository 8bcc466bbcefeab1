/*
 * Draws the promotions' pictures as SVG text. SHAPES leads from the name of a shape to the
 * function that draws it: the banner and the tile's ground share a canvas with rays, while the
 * third is the motif alone. The result depends on the art record only, so the same art gives the
 * same picture.
 */
import { DEFS, drawMotif, escape } from '../casino/artwork';
import { MOTIFS } from '../casino/motifs';
import type { Art } from './copy';

/**
 * Twelve wedges, each turned 30 degrees further, make a full circle around the given point.
 */
const rays = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})" fill="#fff" fill-opacity=".06">${Array.from({ length: 12 }, (_, index) => `<path d="M0 0L-26 -900L26 -900Z" transform="rotate(${index * 30})"/>`).join('')}</g>`;

/**
 * The content goes in as it is, so callers must escape any text in it. "slice" makes the picture
 * fill its frame and lose its edges, where it would otherwise leave bars.
 */
const canvas = (width: number, height: number, [dark, light]: Art['colors'], content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${DEFS(dark, light)}<path fill="url(#bg)" d="M0 0h${width}v${height}H0z"/>${content}</svg>`;

/** Eight by three, with its words: what a card shows. */
function drawBanner({ kicker, words, motif, colors }: Art): string {
  // Fits the longer line into the space. "On the house" has 12 characters, so the size is 900 / 12
  // = 75 and the second line sits 84 lower, at 352. Up to 9 characters the cap of 96 holds.
  const size = Math.min(96, 900 / Math.max(...words.map(({ length }) => length)));
  const lines = words
    .map((line, index) => `<text x="70" y="${268 + index * size * 1.12}" font-size="${size}">${escape(line)}</text>`)
    .join('');
  return canvas(
    1200,
    450,
    colors,
    `${rays(930, 225)}<circle cx="930" cy="225" r="290" fill="url(#glow)"/><svg x="760" y="55" width="340" height="340" viewBox="0 0 100 100">${MOTIFS[motif]}</svg><g font-family="Oswald, Impact, 'Arial Narrow', sans-serif" font-weight="800" fill="#fff"><text x="72" y="162" font-size="34" font-weight="600" fill="url(#gold)">${escape(kicker)}</text>${lines}</g>`,
  );
}

/** The ground of a tile, which writes the words itself. */
const drawGround = ({ colors }: Art) =>
  canvas(600, 300, colors, `${rays(460, 150)}<circle cx="460" cy="150" r="210" fill="url(#glow)"/>`);

export const SHAPES: Readonly<Record<string, (art: Art) => string>> = {
  banner: drawBanner,
  ground: drawGround,
  top: ({ motif }) => drawMotif(motif),
};
