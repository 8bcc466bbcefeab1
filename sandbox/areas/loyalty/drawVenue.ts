/**
 * Builds the venue pictures as SVG strings and hands one out by name. The helpers return fragments
 * of markup, and frame wraps a venue's fragments in a document of 1200 by 600, where later
 * fragments paint over earlier ones. The gradients g and l are defined in frame, so content can
 * fill with url(#l) without defining it. The strings are put together once, when the module loads.
 */
const frame = ([top, bottom]: readonly [string, string], content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="600" viewBox="0 0 1200 600"><defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient><radialGradient id="l"><stop stop-color="#fff" stop-opacity=".55"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs><path fill="url(#g)" d="M0 0h1200v600H0z"/>${content}</svg>`;

const row = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

/**
 * The foot stands at y 560 and the height grows upwards. Windows sit on a grid of 34 by 44, the
 * first 20 below the roof, and a remainder modulo 4 picks the lit ones, so a tower looks the same
 * each time. tower(120, 180, 300) has 6 floors of 5 rooms, and on floor 0 the remainders 0, 3, 2,
 * 1, 0 light rooms 0, 3 and 4.
 */
const tower = (x: number, width: number, height: number) =>
  `<rect x="${x}" y="${560 - height}" width="${width}" height="${height}" fill="#141a3a"/>${row(
    Math.floor(height / 44),
    (floor) =>
      row(Math.floor(width / 34), (room) =>
        (floor * 5 + room * 3 + x) % 4 < 2
          ? `<rect x="${x + 12 + room * 34}" y="${580 - height + floor * 44}" width="18" height="24" fill="#ffd98a"/>`
          : '',
      ),
  )}`;

/**
 * Food is drawn around 0, 0 and scales with its plate, whose radius of 110 becomes 165 at size
 * 1.5.
 */
const plate = (x: number, y: number, size: number, food: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><circle r="110" fill="#000" opacity=".25" cy="10"/><circle r="110" fill="#fbf7ef"/><circle r="78" fill="#eee6d8"/>${food}</g>`;

/**
 * The x is the middle of the shirt, which reaches 150 to each side.
 */
const shirt = (x: number, color: string, trim: string) =>
  `<path transform="translate(${x} 150)" d="M-60 0-150 60l36 74 40-22v260h148V112l40 22 36-74L60 0c-24 34-96 34-120 0z" fill="${color}" stroke="${trim}" stroke-width="10" stroke-linejoin="round"/>`;

/** What the operator's site shows of hotels, shows, restaurants and its shop. */
const VENUES: Record<string, string> = {
  'redeem-stay': frame(
    ['#1b2a6b', '#f0935a'],
    `<circle cx="930" cy="150" r="240" fill="url(#l)"/><circle cx="930" cy="150" r="56" fill="#fff3d6"/>${tower(120, 180, 300)}${tower(330, 240, 430)}${tower(600, 170, 250)}${tower(800, 270, 350)}<path d="M0 556h1200v44H0z" fill="#0b1026"/>`,
  ),
  'redeem-see': frame(
    ['#2d0b4e', '#0b0417'],
    `<g fill="#ffb3f5" opacity=".22"><path d="M250 0 20 520h420zM600 0 420 520h360zM950 0 760 520h420z"/></g><ellipse cx="600" cy="500" rx="430" ry="46" fill="#ffd1f8" opacity=".5"/><path d="M560 300c12-26 68-26 80 0l22 196H538z" fill="#12061f"/><circle cx="600" cy="256" r="34" fill="#12061f"/>${row(16, (i) => `<circle cx="${i * 80}" cy="${600 - (i % 3) * 14}" r="46" fill="#06020c"/>`)}`,
  ),
  'redeem-eat': frame(
    ['#6d3b1f', '#2c150b'],
    `${plate(330, 310, 1.5, '<path d="M-52 8c10-56 94-56 104 0s-94 56-104 0z" fill="#a3471f"/><circle cx="46" cy="-34" r="14" fill="#4d9a4f"/>')}${plate(730, 220, 1.1, '<circle r="44" fill="#e8b04a"/><circle r="24" fill="#f7dc8f"/>')}${plate(880, 440, 1.2, '<path d="M-44 0h88a44 44 0 0 1-88 0z" fill="#c2384d"/><path d="M-30-12h60" stroke="#4d9a4f" stroke-width="14" stroke-linecap="round"/>')}`,
  ),
  'redeem-shop': frame(
    ['#155e75', '#082f3b'],
    `<path d="M60 120h1080" stroke="#dbe7ea" stroke-width="16" stroke-linecap="round"/>${shirt(260, '#c23b3b', '#fff')}${shirt(600, '#f4f6f5', '#155e75')}${shirt(940, '#2d9c63', '#fff')}`,
  ),
};

export const drawVenue = (name: string): string | undefined => VENUES[name];
