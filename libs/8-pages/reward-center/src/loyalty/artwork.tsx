/*
 * Holds the loyalty page's pictures as SVG text and draws one of them by name. Small helpers
 * return markup for repeated shapes, and scene wraps a picture's shapes in a common canvas with a
 * sky behind them and a gold gradient to paint with. The pictures are put together once, when the
 * module loads, and RewardsArtwork merely looks one up. SVG paints in document order, so the order
 * of shapes within a picture decides what covers what.
 */
import { Artwork } from '@varantis/casino-shop/artwork';

/**
 * Wraps the shapes in a 600 by 300 canvas, and body has to use those coordinates. The sky runs
 * from the first colour at the top to the second at the bottom and is painted before the body.
 * Shapes can fill themselves with "url(#%gold)"; the percent sign belongs to the id in the
 * definition and in each reference, so the two must change together. Because of "slice", a frame
 * that isn't 2:1 is filled completely and the picture is cropped evenly around its centre.
 */
const scene = (from: string, to: string, body: string) =>
  `<svg viewBox="0 0 600 300" preserveAspectRatio="xMidYMid slice"><defs><linearGradient id="%sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient><linearGradient id="%gold" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FBF1C8"/><stop offset=".5" stop-color="#E3B45F"/><stop offset="1" stop-color="#A8712F"/></linearGradient></defs><rect width="600" height="300" fill="url(#%sky)"/>${body}</svg>`;

/**
 * Fills a grid row by row, with x and y as the top left corner of the first window. The pitch is
 * 18 across and 22 down. windows(206, 84, 4, 7) gives 28 windows, the last one at x 206 + 3 * 18 =
 * 260 and y 84 + 6 * 22 = 216.
 */
const windows = (x: number, y: number, columns: number, rows: number) =>
  Array.from({ length: columns * rows }, (_, index) => {
    // Looks scattered but is fixed, so the picture is the same on each load. Any five windows in a
    // row have three lit, since 7 and 5 share no factor. With four columns the indexes 0 to 4 give
    // 4, 1, 3, 0 and 2, so the second, fourth and fifth are lit.
    const isLit = (index * 7 + columns) % 5 < 3;
    const place = `x="${x + (index % columns) * 18}" y="${y + Math.floor(index / columns) * 22}"`;
    return `<rect ${place} width="9" height="12" rx="1" fill="${isLit ? '#FFE3A1' : '#46407A'}"/>`;
  }).join('');

/**
 * The shapes are drawn around the origin, so x and y are the coin's centre and size scales
 * everything, outline included. A size of 1.5 turns the radius of 20 into 30. The gold fill is
 * defined by scene, so a coin has to be placed inside a scene's body.
 */
const coin = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><circle r="20" fill="url(#%gold)" stroke="#8A5A1E" stroke-width="1.5"/><circle r="14" fill="none" stroke="#8A5A1E" stroke-width="1.5" stroke-opacity=".7"/><path d="M0-9 2.6-3 9-2.4 4.2 2 5.6 8.6 0 5.2-5.6 8.6-4.2 2-9-2.4-2.6-3Z" fill="#FFF6D8"/></g>`;

/**
 * x and y are the centre of the chip's face, and its shadow lies 7 lower. The dashed white outline
 * makes the marks on the rim. To build a stack, list the lowest chip first, as each later one
 * covers part of the one before.
 */
const chip = (x: number, y: number, color: string) =>
  `<g transform="translate(${x} ${y})"><ellipse cy="7" rx="42" ry="17" fill="#000" fill-opacity=".3"/><ellipse rx="42" ry="17" fill="${color}"/><ellipse rx="42" ry="17" fill="none" stroke="#FFF" stroke-width="6" stroke-dasharray="16 14"/><ellipse rx="28" ry="11" fill="${color}" stroke="#FFF" stroke-width="2"/></g>`;

/**
 * The windows come after the three towers, or the towers would hide them. Each grid is sized to
 * its own tower: the first spans x 206 to 269 inside a tower from 196 to 284. Moving or narrowing
 * a tower means adjusting its grid as well.
 */
const STAY = scene(
  '#2B2463',
  '#E78A5B',
  `<circle cx="452" cy="92" r="34" fill="#FFE9C4"/><path d="M0 236c90-34 190-26 300-6s210 12 300-14v84H0Z" fill="#1C4B5A"/><g fill="#2A2358"><rect x="196" y="72" width="88" height="176"/><rect x="284" y="40" width="104" height="208"/><rect x="388" y="104" width="80" height="144"/></g>${windows(206, 84, 4, 7)}${windows(296, 54, 5, 8)}${windows(398, 118, 4, 5)}<path d="M284 40h104l-52-22Z" fill="url(#%gold)"/><path d="M0 254h600v46H0Z" fill="#123642"/><g stroke="#7FD1D8" stroke-width="4" stroke-linecap="round" stroke-opacity=".6"><path d="M60 272h90M210 284h130M400 270h120"/></g><g fill="none" stroke="#12281F" stroke-width="9" stroke-linecap="round"><path d="M112 262c4-40-2-74-14-104"/><path d="M98 160c-24-16-46-12-62 8M98 160c-10-26-30-34-50-28M98 160c6-28 26-38 48-32M98 160c24-14 44-8 58 12" stroke="#1E5B43"/></g>`,
);

/**
 * The row of heads along the lower edge is generated: 16 circles about 40 apart, nudged sideways
 * by 0, 6 or 12 and raised by 0 to 15 so that they don't line up. The sixth, index 5, lands at x
 * 200 + 12 = 212 and y 286 - 5 = 281. They come last and so stand in front of the stage.
 */
const SEE = scene(
  '#3A0F4F',
  '#0E0620',
  `<g fill="#F7C6FF" fill-opacity=".2"><path d="M150 0 40 250h180ZM450 0 380 250h180ZM300 0 210 250h180Z"/></g><path d="M0 0h70c10 90-10 170-70 220ZM600 0h-70c-10 90 10 170 70 220Z" fill="#A3143C"/><path d="M24 0c8 80-4 150-24 190M48 0c8 90-8 160-48 208M576 0c-8 80 4 150 24 190M552 0c-8 90 8 160 48 208" stroke="#6E0A28" stroke-width="5" fill="none"/><ellipse cx="300" cy="246" rx="220" ry="26" fill="#F2B8FF" fill-opacity=".35"/><g fill="#160A2B"><circle cx="300" cy="128" r="16"/><path d="M276 150c12-10 36-10 48 0l10 92h-68Z"/><path d="M322 152l44-34 8 10-44 46ZM278 152l-34 26 6 10 34-12Z"/></g><path d="M368 112l12 10" stroke="#C9C2D8" stroke-width="7" stroke-linecap="round"/><g fill="#05020C">${Array.from({ length: 16 }, (_, index) => `<circle cx="${index * 40 + (index % 3) * 6}" cy="${286 - (index % 4) * 5}" r="20"/>`).join('')}</g>`,
);

/**
 * The tablecloth is an ellipse larger than the canvas, so just its upper curve shows, starting at
 * y 180. Shadow, plate, food and sauce lines follow from back to front.
 */
const EAT = scene(
  '#5A1B1B',
  '#1E0909',
  `<ellipse cx="300" cy="330" rx="360" ry="150" fill="#F5EBDD"/><ellipse cx="300" cy="206" rx="150" ry="50" fill="#000" fill-opacity=".18"/><ellipse cx="300" cy="196" rx="150" ry="50" fill="#FFF"/><ellipse cx="300" cy="194" rx="108" ry="34" fill="#ECE4D8"/><path d="M226 184c6-30 50-40 84-32s60 14 56 36-50 24-84 22-60-8-56-26Z" fill="#8A3B1E"/><path d="M244 176c30-14 76-12 106 4M240 190c34-10 84-8 114 4" stroke="#4E1D0D" stroke-width="6" stroke-linecap="round" fill="none"/><g fill="#3F8A43"><circle cx="236" cy="200" r="11"/><circle cx="222" cy="192" r="9"/><circle cx="248" cy="208" r="9"/></g><g fill="#E0542B"><circle cx="368" cy="202" r="9"/><circle cx="382" cy="192" r="8"/></g><g fill="none" stroke="#D9D4CC" stroke-width="8" stroke-linecap="round"><path d="M118 146v98M102 146v30c0 18 32 18 32 0v-30"/><path d="M484 244v-50c-18-10-14-44 0-52Z" fill="#D9D4CC"/></g><path d="M420 20c-4 60 10 84 34 86v46h-24M454 152h24M420 20h68c4 60-10 84-34 86" fill="none" stroke="#F4DCC0" stroke-width="5" stroke-linecap="round"/><path d="M424 56c0 34 12 48 30 48s30-14 30-48Z" fill="#A3143C"/>`,
);

/**
 * Each entry gives a shirt's centre on the rail, its colour and its number. The digits are white
 * except on the pale shirt, which is recognised by its exact colour text. Whoever changes
 * '#F2F5F3' in the list must change it in the comparison too, or that shirt gets white digits.
 */
const SHOP = scene(
  '#0F5C74',
  '#07222E',
  `<path d="M60 40h480" stroke="#C9D6DB" stroke-width="8" stroke-linecap="round"/>${[
    [150, '#C73A3A', '7'],
    [300, '#F2F5F3', '24'],
    [450, '#2E9E63', '11'],
  ]
    .map(
      ([x, color, number]) =>
        `<g transform="translate(${x} 0)"><path d="M0 40v14M-30 70 0 54l30 16" stroke="#C9D6DB" stroke-width="5" fill="none"/><path d="M-34 68-66 92l16 34 16-8v112h68V118l16 8 16-34-32-24c-10 16-58 16-68 0Z" fill="${color}"/><path d="M-34 206h68v12h-68Z" fill="#0B1210" fill-opacity=".25"/><text y="176" text-anchor="middle" font-family="sans-serif" font-weight="bold" font-size="52" fill="${color === '#F2F5F3' ? '#0F5C74' : '#FFF'}">${number}</text></g>`,
    )
    .join('')}<path d="M0 262h600v38H0Z" fill="#0B3543"/>`,
);

/**
 * The rings come first so that the cup and the coins lie over them. The coins differ in scale from
 * 1 to 1.8, which makes their radius 20 to 36.
 */
const EARN = scene(
  '#0E774A',
  '#07291E',
  `<g fill="none" stroke="#5BDCA9" stroke-opacity=".22" stroke-width="4"><circle cx="300" cy="150" r="90"/><circle cx="300" cy="150" r="150"/><circle cx="300" cy="150" r="220"/></g><path d="M236 76h128v44c0 50-28 78-64 78s-64-28-64-78Z" fill="url(#%gold)" stroke="#8A5A1E" stroke-width="3"/><path d="M236 92h-34c0 44 16 62 44 64M364 92h34c0 44-16 62-44 64" fill="none" stroke="url(#%gold)" stroke-width="11"/><path d="M288 196h24v28h-24ZM258 224h84v18h-84Z" fill="url(#%gold)" stroke="#8A5A1E" stroke-width="3"/><path d="m300 94 10 22 24 2-18 16 6 24-22-13-22 13 6-24-18-16 24-2Z" fill="#FFF6D8"/>${coin(124, 96, 1.5)}${coin(168, 196, 1.1)}${coin(82, 214, 1.7)}${coin(470, 92, 1.3)}${coin(520, 184, 1.8)}${coin(436, 216, 1)}`,
);

/**
 * Each card is moved first and then turned about its own top left corner, and the second overlaps
 * the first. The chips are listed from the bottom of each stack upwards, 16 apart: 232, 216, 200
 * on the left and 236, 220 on the right.
 */
const CASINO = scene(
  '#3B1E8A',
  '#120930',
  `<ellipse cx="300" cy="300" rx="340" ry="110" fill="#1F7A4D"/><ellipse cx="300" cy="300" rx="340" ry="110" fill="none" stroke="url(#%gold)" stroke-width="8"/><g transform="translate(204 74) rotate(-14)"><rect width="92" height="132" rx="10" fill="#FFF"/><text x="12" y="34" font-size="30" font-weight="bold" font-family="serif" fill="#14181B">A</text><path d="M46 46c22 24 30 34 30 46 0 16-20 20-27 8 0 12 4 18 10 22H33c6-4 10-10 10-22-7 12-27 8-27-8 0-12 8-22 30-46Z" fill="#14181B"/></g><g transform="translate(314 44) rotate(10)"><rect width="92" height="132" rx="10" fill="#FFF"/><text x="12" y="34" font-size="30" font-weight="bold" font-family="serif" fill="#C2182B">K</text><path d="M46 122C8 92 10 60 28 56c10-2 16 4 18 12 2-8 8-14 18-12 18 4 20 36-18 66Z" fill="#C2182B"/></g>${chip(140, 232, '#C2182B')}${chip(140, 216, '#2668D6')}${chip(140, 200, '#C2182B')}${chip(474, 236, '#14181B')}${chip(474, 220, '#1B9C63')}`,
);

/**
 * The keys are the names that callers use, and RewardsPicture is derived from them.
 */
const DRAWINGS = { STAY, SEE, EAT, SHOP, EARN, CASINO };

/**
 * Follows DRAWINGS by itself: a new picture needs just an entry there, and removing one makes the
 * compiler point out the places that still ask for it.
 */
export type RewardsPicture = keyof typeof DRAWINGS;

interface RewardsArtworkProps {
  name: RewardsPicture;
  /**
   * Changes the frame and not the drawing. At a ratio other than 2 the edges are cut off, so what
   * matters in a picture should stay near its middle.
   */
  aspectRatio: number;
}

/** The loyalty page's own pictures. Whoever shows one says what it is. */
export const RewardsArtwork = ({ name, aspectRatio }: RewardsArtworkProps) => (
  <Artwork xml={DRAWINGS[name]} aspectRatio={aspectRatio} />
);
