/*
 * Draws the pictures of games as SVG text. drawGame lays out a tile in units of its own, with the
 * motif above and the name in gold below, and hands very wide shapes to drawStrip. Both break the
 * name into lines with linesOf and take gradients from DEFS. drawMotif gives a bare symbol without
 * name or background. The results depend only on the arguments, so the same game and size give the
 * same picture.
 */
import type { Game, Motif } from '../../world/casino/games';
import { MOTIFS } from './motifs';

/**
 * Shapes refer to these gradients by id, as in url(#gold), so a drawing that uses one has to
 * contain this block. The two arguments colour only bg.
 */
export const DEFS = (from: string, to: string) => `<defs>
<linearGradient id="bg" x1="0" y1="0" x2=".6" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
<radialGradient id="glow"><stop stop-color="#fff" stop-opacity=".5"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
<linearGradient id="gold" x2="0" y2="1"><stop stop-color="#fff3b0"/><stop offset=".45" stop-color="#f5b93a"/><stop offset="1" stop-color="#b8701a"/></linearGradient>
<linearGradient id="light" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#d9e2f2"/></linearGradient>
<linearGradient id="tint" x2="0" y2="1"><stop stop-color="#ff7a8a"/><stop offset="1" stop-color="#9b1846"/></linearGradient>
<linearGradient id="shade" x2="0" y2="1"><stop offset="0" stop-opacity="0"/><stop offset="1" stop-opacity=".7"/></linearGradient>
</defs>`;

/**
 * A bare & or < in a name would make the SVG invalid. One pass replaces all signs, so the & of an
 * entity it has just written isn't escaped again.
 */
export const escape = (text: string) =>
  text.replace(/[&<>"]/g, (sign) => ({ '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' })[sign]!);

/**
 * Puts words on a line greedily. The strict comparison leaves room for the space: 5 and 6 letters
 * make 11, which fits a limit of 12. A word longer than the limit gets a line to itself and is
 * never cut.
 */
function fill(words: readonly string[], perLine: number): string[] {
  const lines: string[] = [];
  for (const word of words) {
    const last = lines.at(-1);
    if (last !== undefined && last.length + word.length < perLine) lines[lines.length - 1] = `${last} ${word}`;
    else lines.push(word);
  }
  return lines;
}

/** A name in as few lines as it fits in, which its words fill evenly: the longest one sets the size of them all. */
function linesOf(name: string, perLine: number): string[] {
  const words = name.split(' ');
  let lines = fill(words, perLine);
  // Narrows the limit as long as no line is added. At 12, THE BIG RED FOX first splits into THE
  // BIG RED and FOX; from 10 down to 7 it becomes THE BIG and RED FOX, and 6 would need four
  // lines, so the even split stays.
  for (let width = perLine - 1; width > 0; width -= 1) {
    const narrower = fill(words, width);
    if (narrower.length > lines.length) break;
    lines = narrower;
  }
  return lines;
}

/** In sizes of the font, of the widest one that may stand in for it. */
const widthOf = (line: string): number =>
  [...line].reduce((sum, sign) => sum + ({ M: 1, W: 1.1, I: 0.4, ' ': 0.35 }[sign] ?? 0.78), 0);

/** Pictures are asked for in twice the size of their tile. At its lower right it has the heart. */
const HEART = 60;

export const drawMotif = (motif: Motif): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">${DEFS('#000', '#000')}${MOTIFS[motif]}</svg>`;

/** Across a whole row: the drawing at the left, the name beside it. */
function drawStrip({ name, motif, colors }: Game, width: number, height: number): string {
  const lines = linesOf(name.toUpperCase(), 12);
  // A name on several lines gets smaller letters. Two lines of 30 have their baselines at 85.5 and
  // 115.5, a letter size apart.
  const size = lines.length > 1 ? 30 : 36;
  const text = lines
    .map(
      (line, index) =>
        `<text x="150" y="${90 + size * (index + 0.35 - (lines.length - 1) / 2)}">${escape(line)}</text>`,
    )
    .join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 600 160" preserveAspectRatio="xMinYMid slice">${DEFS(...colors)}
<path fill="url(#bg)" d="M0 0h600v160H0z"/><circle cx="78" cy="80" r="110" fill="url(#glow)"/>
<svg x="14" y="16" width="128" height="128" viewBox="0 0 100 100">${MOTIFS[motif]}</svg>
<g font-family="Oswald, Impact, 'Arial Narrow', sans-serif" font-weight="800" font-size="${size}" fill="url(#gold)" stroke="#1a0f05" stroke-width="5" stroke-linejoin="round" paint-order="stroke">${text}</g></svg>`;
}

/** The picture of a game in the proportions in which it is asked for. */
export function drawGame(game: Game, width: number, height: number): string {
  if (width > 3 * height) return drawStrip(game, width, height);
  const { name, motif, colors, kind } = game;
  // Limits how extreme the layout gets. A picture of 3 to 1 is laid out as 2.5 to 1, and the slice
  // setting crops what hangs over.
  const ratio = Math.min(Math.max(width / height, 0.5), 2.5);
  // Keeps the area of the drawing near 90,000 units whatever its shape: a request for 600 by 400
  // has ratio 1.5 and gives 367 by 245.
  const w = Math.round(300 * Math.sqrt(ratio));
  const h = Math.round(w / ratio);
  const lines = linesOf(name.toUpperCase(), ratio < 1 ? 10 : 12);
  // Keeps the name clear of the heart, whose share depends on the real width: 60 of 600 takes a
  // tenth and leaves 85% of w. The share stops growing at a quarter, from a width of 240 down.
  const room = w * (0.95 - Math.min(HEART / width, 0.25));
  // The widest line sets the size, up to a share of the height. An empty name has width 0, so the
  // division gives Infinity and the height alone decides.
  const size = Math.min(room / Math.max(...lines.map(widthOf)), h * (ratio < 1 ? 0.1 : 0.15));
  // Along the bottom of a live table's tile the app shows its seats.
  const foot = h * (kind === 'live' ? 0.21 : 0.04);
  // Counts up from the bottom, so that the last baseline stands 0.15 of a letter size above the
  // foot, however many lines there are.
  const textTop = h - size * (lines.length - 0.1) - foot;
  const motifSize = Math.min(w * 0.86, textTop * 0.96);
  const x = (w - motifSize) / 2;
  // Centres the motif in the space above the name, moved down a little, and never closer to the
  // top than 3% of the height.
  const y = Math.max(h * 0.03, (textTop - size - motifSize) / 2 + h * 0.03);
  // Twelve rays, 30 degrees apart, close the circle. They are drawn around the origin, which the
  // group below moves to the centre of the motif.
  const rays = Array.from(
    { length: 12 },
    (_, index) => `<path d="M0 0L-14 -500L14 -500Z" transform="rotate(${index * 30})"/>`,
  ).join('');
  const text = lines
    .map(
      (line, index) =>
        `<text x="${(w * 0.05).toFixed(1)}" y="${(textTop + size * (index + 0.75)).toFixed(1)}">${escape(line)}</text>`,
    )
    .join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${w} ${h}" preserveAspectRatio="xMidYMid slice">${DEFS(...colors)}
<path fill="url(#bg)" d="M0 0h${w}v${h}H0z"/>
<g transform="translate(${w / 2} ${y + motifSize / 2})"><g fill="#fff" fill-opacity=".07">${rays}</g><circle r="${motifSize * 0.75}" fill="url(#glow)"/></g>
<svg x="${x}" y="${y}" width="${motifSize}" height="${motifSize}" viewBox="0 0 100 100">${MOTIFS[motif]}</svg>
<path fill="url(#shade)" d="M0 ${h * 0.45}h${w}v${h * 0.55}H0z"/>
<g font-family="Oswald, Impact, 'Arial Narrow', sans-serif" font-weight="800" font-size="${size.toFixed(1)}" fill="url(#gold)" stroke="#1a0f05" stroke-width="${(size / 6).toFixed(1)}" stroke-linejoin="round" paint-order="stroke">${text}</g></svg>`;
}
