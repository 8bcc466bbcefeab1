/**
 * Composes promotion pictures as SVG text from a palette, a motif and a few words. Palettes and
 * motifs are tables whose keys also form the types of Art, so a new entry in a table can be used
 * at once and a misspelt name fails to compile. drawPromotion puts the parts together;
 * drawBackdrop takes plain strings, checks them against the tables and reuses drawPromotion with
 * empty words.
 */
const COLORS = {
  sunset: ['#3d0f14', '#b8401f', '#ffc16b'],
  ocean: ['#071a4a', '#1f5fd1', '#9fd0ff'],
  forest: ['#05281f', '#0d7a55', '#8ff0bd'],
  berry: ['#2a0a3a', '#8a2f8f', '#ffb0e6'],
  night: ['#0b1020', '#33457a', '#c4d3ff'],
} as const;

/** Each drawn around 0, 0 and about 300 wide. */
const MOTIFS = {
  // Like the other motifs a function of the palette's light color, since one drawing can be
  // combined with any palette.
  basketball: (light: string) =>
    `<circle r="140" fill="#e8742c"/><circle cx="-40" cy="-46" r="74" fill="#fff" opacity=".14"/><g fill="none" stroke="#3a1608" stroke-width="9"><circle r="140"/><path d="M-140 0h280M0-140v280M-100-98c62 52 62 144 0 196M100-98c-62 52-62 144 0 196"/></g><path d="M-210 96l64-32M-220 30l54-12M-196-40l40 4" stroke="${light}" stroke-width="10" stroke-linecap="round" opacity=".7"/>`,
  football: (light: string) =>
    `<g transform="rotate(-28)"><path d="M-160 0C-110-92 110-92 160 0 110 92-110 92-160 0z" fill="#8a4b24" stroke="#2d1406" stroke-width="8"/><path d="M-116-46c18 28 18 64 0 92M116-46c-18 28-18 64 0 92" fill="none" stroke="#fff" stroke-width="13"/><path d="M-56 0H56M-40-18v36M-14-18v36M14-18v36M40-18v36" stroke="#fff" stroke-width="9" stroke-linecap="round"/></g><path d="M-214 120l70-36M-190 160l52-28" stroke="${light}" stroke-width="10" stroke-linecap="round" opacity=".7"/>`,
  hoop: (light: string) =>
    `<rect x="-150" y="-150" width="300" height="190" rx="16" fill="#fff" opacity=".94"/><rect x="-56" y="-70" width="112" height="84" fill="none" stroke="#c2410c" stroke-width="10"/><ellipse cy="40" rx="84" ry="20" fill="none" stroke="#ea580c" stroke-width="13"/><path d="M-80 46l34 104M-40 56l22 96M0 60v92M40 56l-22 96M80 46l-34 104M-68 84h136M-56 118h112" stroke="${light}" stroke-width="6" fill="none"/>`,
  // Three arrowheads, each 84 below the one before, fading from an opacity of 0.95 through 0.67 to
  // about 0.39.
  boost: (light: string) =>
    [0, 1, 2]
      .map(
        (i) =>
          `<path fill="${light}" opacity="${0.95 - i * 0.28}" d="M0 ${i * 84 - 160}l130 112v62L0 ${i * 84 - 98}l-130 112v-62z"/>`,
      )
      .join(''),
  // The stack is drawn from the bottom up, at y 112, 64, 16, -32 and -80, because later shapes
  // cover earlier ones. Coins shift by turns to -13 and 13. The sparkle comes after the join, so
  // it is drawn once.
  coins: (light: string) =>
    [0, 1, 2, 3, 4]
      .map(
        (i) =>
          `<g transform="translate(${(i % 2) * 26 - 13} ${112 - i * 48})"><path d="M-116-16v26c0 54 232 54 232 0v-26z" fill="#9a5b0b"/><ellipse cy="-16" rx="116" ry="42" fill="#ffcf5c"/><ellipse cy="-16" rx="84" ry="28" fill="none" stroke="#b8770f" stroke-width="6"/></g>`,
      )
      .join('') + `<path d="M150-120l10 26 26 10-26 10-10 26-10-26-26-10 26-10z" fill="${light}"/>`,
  // Each side is 48 + 72 + 48 = 168 high, the 72 being the round notch, which matches the height
  // from -84 to 84.
  ticket: (light: string) =>
    `<g transform="rotate(-14)"><path d="M-165-84h330v48a38 38 0 0 0 0 72v48h-330v-48a38 38 0 0 0 0-72z" fill="#fff"/><path d="M64-84V84" stroke="#64748b" stroke-width="6" stroke-dasharray="14 12"/><path d="M-50-52l17 36 39 5-28 27 7 39-35-19-35 19 7-39-28-27 39-5z" fill="#f59e0b"/><path d="M96-40h38M96-8h38M96 24h38" stroke="${light}" stroke-width="13"/></g>`,
  // Eight slices of 45 degrees. Each reaches 22.5 degrees to both sides of its middle, and with a
  // radius of 150 that puts its corners at 150 × sin 22.5° = 57.4 and 150 × cos 22.5° = 138.6.
  // Four colors go round twice; another number of slices needs new corners.
  wheel: (light: string) =>
    `${Array.from({ length: 8 }, (_, i) => `<path transform="rotate(${i * 45})" d="M0 0L-57.4-138.6A150 150 0 0 1 57.4-138.6z" fill="${['#f97316', '#fde68a', '#db2777', '#bae6fd'][i % 4]}"/>`).join('')}<circle r="150" fill="none" stroke="#fff" stroke-width="14"/><circle r="32" fill="#fff"/><path d="M0-124l-24-54h48z" fill="${light}" stroke="#2a0a3a" stroke-width="7"/>`,
  trophy: (light: string) =>
    `<path d="M-92-140H92c0 130-20 190-72 206v44h44v36H-64v-36h44V66c-52-16-72-76-72-206z" fill="#ffcf5c" stroke="#8a560a" stroke-width="8"/><path d="M-92-110h-58c0 84 30 116 74 118M92-110h58c0 84-30 116-74 118" fill="none" stroke="#ffcf5c" stroke-width="18"/><path d="M0-98l13 28 30 4-22 21 6 30-27-15-27 15 6-30-22-21 30-4z" fill="${light}"/>`,
  friends: (light: string) =>
    `<g fill="${light}"><circle cx="-70" cy="-56" r="54"/><path d="M-166 120c0-66 40-112 96-112s96 46 96 112z"/></g><g fill="#fff"><circle cx="76" cy="-40" r="58"/><path d="M-26 140c0-74 44-122 102-122s102 48 102 122z"/></g>`,
  check: (light: string) =>
    `<rect x="-120" y="-140" width="240" height="280" rx="26" fill="#fff"/><path d="M-76-70l22 22 40-44M-76 4l22 22 40-44M-76 78l22 22 40-44" fill="none" stroke="#15803d" stroke-width="17" stroke-linecap="round" stroke-linejoin="round"/><path d="M14-66h70M14 8h70M14 82h46" stroke="${light}" stroke-width="15" stroke-linecap="round"/>`,
  clock: (light: string) =>
    `<circle r="140" fill="#fff"/><circle r="140" fill="none" stroke="${light}" stroke-width="20"/><path d="M0-86V0l56 40" fill="none" stroke="#33457a" stroke-width="18" stroke-linecap="round" stroke-linejoin="round"/><path d="M0-116v14M116 0h-14M0 116v-14M-116 0h14" stroke="#33457a" stroke-width="10"/>`,
} as const;

/** A promotion's picture: a few words and a drawing. */
export interface Art {
  /**
   * The small line over the words. It is shown as written, whereas the words are put in capitals.
   */
  kicker: string;
  /**
   * Exactly two lines, as there is no wrapping. The longer one sets the size of both.
   */
  words: readonly [string, string];
  motif: keyof typeof MOTIFS;
  colors: keyof typeof COLORS;
}

/** Eight by three, as cards and sheets show it. They put a badge into the corner over the words. */
export function drawPromotion({ kicker, words, motif, colors }: Art): string {
  // The order in the table counts: the background runs from dark to mid, and light colors the
  // glow, the kicker and parts of the motif.
  const [dark, mid, light] = COLORS[colors];
  // Up to 7 characters get the full 116; 8 give 880 / 8 = 110, and the 11 of "500 credits" give
  // 80. Two empty words divide by zero, which yields Infinity, and the minimum is 116 again.
  const size = Math.min(116, 880 / Math.max(...words.map(({ length }) => length)));
  // The first baseline is at 250, the second 1.06 times the font size lower: about 373 at size
  // 116, about 335 at size 80.
  const lines = words
    .map(
      (line, index) => `<text x="72" y="${250 + index * size * 1.06}" font-size="${size}">${line.toUpperCase()}</text>`,
    )
    .join('');
  // "slice" fills a frame of another shape by cropping instead of leaving bars. The motif's origin
  // is moved to 950, 225, the middle of the glow. Kicker and words go in unescaped, so an
  // ampersand or an angle bracket in them would break the picture. The ids g, r and p would clash
  // if two of these were placed inline in one page.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="450" viewBox="0 0 1200 450" preserveAspectRatio="xMidYMid slice"><defs><linearGradient id="g" x2="1" y2=".5"><stop stop-color="${dark}"/><stop offset="1" stop-color="${mid}"/></linearGradient><radialGradient id="r"><stop stop-color="${light}" stop-opacity=".55"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient><pattern id="p" width="22" height="22" patternUnits="userSpaceOnUse"><circle cx="4" cy="4" r="3" fill="#fff" opacity=".09"/></pattern></defs><path fill="url(#g)" d="M0 0h1200v450H0z"/><path d="M640 450L860 0h340v450z" fill="#fff" opacity=".06"/><path d="M760 450L980 0h220v450z" fill="url(#p)"/><circle cx="950" cy="225" r="330" fill="url(#r)"/><g transform="translate(950 225)">${MOTIFS[motif](light)}</g><g font-family="Oswald, Impact, 'Arial Narrow', sans-serif" font-weight="800" fill="#fff"><text x="74" y="144" font-size="32" font-weight="600" fill="${light}" letter-spacing="1">${kicker}</text>${lines}</g></svg>`;
}

/**
 * Narrows a plain string to a key of the table. Only own keys count, so "constructor" is refused,
 * which the in operator would let through.
 */
const isKeyOf = <Table extends object>(table: Table, key: string): key is Extract<keyof Table, string> =>
  Object.hasOwn(table, key);

/** The same without words: a page's banner writes its own on the calm left half. */
export const drawBackdrop = (motif: string, colors: string): string | undefined =>
  isKeyOf(MOTIFS, motif) && isKeyOf(COLORS, colors)
    ? drawPromotion({ kicker: '', words: ['', ''], motif, colors })
    : undefined;
