/**
 * Builds the pictures of the tier game as SVG text: a square icon for a reward type and one wide
 * banner. Both put the same gold gradient into their defs, and the shapes refer to it by its id,
 * so a motif has no gold fill without the wrapper that drawReward adds.
 */
const GOLD = `<linearGradient id="g" x2="0" y2="1"><stop stop-color="#FFF3B0"/><stop offset=".45" stop-color="#E6B148"/><stop offset="1" stop-color="#A8701C"/></linearGradient>`;

/** Each drawn in a square of a hundred. */
const MOTIFS: Record<string, string> = {
  'bonus-bet': `<g transform="rotate(-12 50 50)"><path fill="url(#g)" d="M12 28h76v14a8 8 0 0 0 0 16v14H12V58a8 8 0 0 0 0-16z"/><path d="M64 30v40" stroke="#5b1622" stroke-width="2.500" stroke-dasharray="5 4"/><path fill="#5b1622" d="M38 36l4.300 9.200 10 1.200-7.400 6.900 2 9.900-8.900-5-8.900 5 2-9.900-7.400-6.900 10-1.200z"/></g>`,
  'casino-bonus': `<circle cx="50" cy="50" r="38" fill="url(#g)"/><circle cx="50" cy="50" r="27" fill="#5b1622"/><path stroke="#5b1622" stroke-width="8" d="M50 12v11M50 77v11M12 50h11M77 50h11"/><text x="50" y="62" text-anchor="middle" font-family="Oswald, Impact, sans-serif" font-weight="700" font-size="34" fill="url(#g)">$</text>`,
  credits: [0, 1, 2]
    .map(
      (i) =>
        `<path fill="#8f5a12" d="M20 ${68 - i * 17}v9c0 16 60 16 60 0v-9z"/><ellipse cx="50" cy="${68 - i * 17}" rx="30" ry="11" fill="url(#g)"/><ellipse cx="50" cy="${68 - i * 17}" rx="20" ry="6.500" fill="none" stroke="#8f5a12" stroke-width="2"/>`,
    )
    .join(''),
};

/**
 * The percentage goes into the markup as it is; drawReward passes nothing but digits.
 */
const boost = (percentage: string) =>
  `<path fill="url(#g)" d="M50 8l30 24H65v18H35V32H20z"/><text x="50" y="85" text-anchor="middle" font-family="Oswald, Impact, sans-serif" font-weight="700" font-size="34" fill="url(#g)">${percentage}%</text>`;

/** A reward's picture, by its type. */
export function drawReward(type: string): string | undefined {
  // The type "rcb_25" gives "25" and an arrow with 25% below it. Other types are looked up by
  // name, and a missing motif passes through the && as undefined, so the caller can tell that
  // there is no picture.
  const percentage = /^rcb_(\d+)$/.exec(type)?.[1];
  const motif = percentage ? boost(percentage) : MOTIFS[type];
  return (
    motif &&
    `<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100" viewBox="0 0 100 100"><defs>${GOLD}</defs>${motif}</svg>`
  );
}

/** Towers that grow from left to right, above them a few words. */
export function drawBanner(): string {
  const towers = [90, 130, 170, 215, 270]
    .map((height, index) => {
      // A tower is 82 wide, so steps of 104 leave gaps of 22. The last one starts at 1056 and ends
      // at 1138, inside the banner's 1200.
      const x = 640 + index * 104;
      // One row of two windows for every full 40 of height. The tower of 90 gets two rows, at 400
      // and 360, and 360 is just where its wall ends and the roof begins; a new height needs the
      // same check.
      const windows = Array.from(
        { length: Math.floor(height / 40) },
        (_, row) => `<path fill="#5b1622" opacity=".55" d="M${x + 16} ${400 - row * 40}h16v18h-16zm34 0h16v18h-16z"/>`,
      ).join('');
      return `<path fill="url(#g)" d="M${x} 450v-${height}l41-34 41 34v${height}z"/>${windows}`;
    })
    .join('');
  // Later shapes cover earlier ones, so the background and its glow come before towers and words.
  // The fixed textLength keeps the words in place whatever font is found: the last line ends at
  // 590, left of the first tower at 640, and the line above it ends at 670 but stays higher than
  // that tower's roof.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="450" viewBox="0 0 1200 450"><defs>${GOLD}<linearGradient id="b" x2="1" y2="1"><stop stop-color="#431019"/><stop offset=".5" stop-color="#8F2437"/><stop offset="1" stop-color="#431019"/></linearGradient><radialGradient id="r"><stop stop-color="#F59337" stop-opacity=".5"/><stop offset="1" stop-color="#F59337" stop-opacity="0"/></radialGradient></defs><path fill="url(#b)" d="M0 0h1200v450H0z"/><circle cx="900" cy="300" r="380" fill="url(#r)"/>${towers}<g font-family="Oswald, Impact, sans-serif" font-weight="700" fill="#fff"><text x="70" y="150" font-size="44" fill="#F1DD80">EVERY MONTH</text><text x="70" y="252" font-size="104" textLength="600" lengthAdjust="spacingAndGlyphs">BUILD YOUR</text><text x="70" y="356" font-size="104" textLength="520" lengthAdjust="spacingAndGlyphs" fill="url(#g)">DOMINARA</text></g></svg>`;
}
