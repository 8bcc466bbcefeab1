/**
 * Draws the shop's background, logo and treasure chest as complete SVG documents in strings. The
 * functions take no input and use no randomness, so each gives the same picture on every call.
 * Small helpers place repeated pieces such as stars, coins and gems: each is drawn around the
 * origin and then moved and scaled, so the star path, 20 units wide, measures 60 at size 3.
 * Elements are painted in the order of the markup, which is what puts one thing in front of
 * another.
 */
const star = (cx: number, cy: number, size: number, opacity: number) =>
  `<path transform="translate(${cx} ${cy}) scale(${size})" d="M0-10 2-2 10 0 2 2 0 10-2 2-10 0-2-2Z" fill="#F5E8BB" fill-opacity="${opacity}"/>`;

/**
 * A definition, not a shape: it has to stand inside the `defs` of each picture that fills with
 * `url(#gold)`.
 */
const GOLD =
  '<linearGradient id="gold" x2="0" y2="1"><stop stop-color="#FBF1C8"/><stop offset=".5" stop-color="#E3B45F"/><stop offset="1" stop-color="#A8712F"/></linearGradient>';

/** Night-blue velvet with rays of light from above, dark enough to carry text. */
export function drawBackground(): string {
  // Nine thin triangles share a tip above the upper edge and reach the bottom at x from -120 to
  // 920, so the outer ones run off both sides. Alternating opacity keeps them apart.
  const rays = Array.from({ length: 9 }, (_, index) => {
    const x = -120 + index * 130;
    return `<path d="M390-80 ${x} 1600h70Z" fill="#7C6BE0" fill-opacity="${index % 2 ? 0.05 : 0.09}"/>`;
  }).join('');
  // Multiplying by a large step and taking the remainder scatters the stars without chance: star 1
  // lands at (197, 371), star 4 at (8, 1364). Sizes repeat every four stars and opacities every
  // three, so the same pair returns after twelve.
  const stars = Array.from({ length: 26 }, (_, index) =>
    star((index * 197) % 780, 40 + ((index * 331) % 1500), 0.4 + (index % 4) * 0.25, 0.16 + (index % 3) * 0.12),
  ).join('');
  // `slice` fills the frame and crops what is left over, and `YMin` holds on to the top, where the
  // light is.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="780" height="1600" viewBox="0 0 780 1600" preserveAspectRatio="xMidYMin slice"><defs><linearGradient id="night" x2="0" y2="1"><stop stop-color="#2A1E66"/><stop offset=".45" stop-color="#150F3A"/><stop offset="1" stop-color="#090718"/></linearGradient><radialGradient id="glow"><stop stop-color="#8E7BFF" stop-opacity=".55"/><stop offset="1" stop-color="#8E7BFF" stop-opacity="0"/></radialGradient></defs><rect width="780" height="1600" fill="url(#night)"/>${rays}<ellipse cx="390" cy="80" rx="420" ry="300" fill="url(#glow)"/>${stars}</svg>`;
}

/** The shop's name in gold, between two stars. */
export function drawLogo(): string {
  // `textLength` fixes the width of each line, so the name still fits when a fallback font is
  // used.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="210" viewBox="0 0 600 210"><defs>${GOLD}</defs><g fill="url(#gold)" font-family="Oswald, 'Roboto Condensed', 'Arial Narrow', sans-serif" text-anchor="middle"><text x="300" y="112" font-size="96" font-weight="700" textLength="560" lengthAdjust="spacingAndGlyphs">CREDIT SHOP</text><text x="300" y="172" font-size="30" font-weight="500" textLength="380">VARANTIS REWARDS</text></g><path d="M24 162h64M512 162h64" stroke="url(#gold)" stroke-width="4"/></svg>`;
}

/** A chest full of coins and gems: the first visit's picture and that of the picks. */
export function drawVault(): string {
  const coin = (x: number, y: number, size: number) =>
    `<g transform="translate(${x} ${y}) scale(${size})"><circle r="34" fill="url(#gold)" stroke="#6B4314" stroke-width="3"/><circle r="24" fill="none" stroke="#8A5A1E" stroke-width="3"/><path d="M0-15 4-5 15-4 7 4 9 15 0 9-9 15-7 4-15-4-4-5Z" fill="#FFF6D8"/></g>`;
  // `to` fills the body, while `from` draws the edges and the translucent facet on top.
  const gem = (x: number, y: number, from: string, to: string, turn: number) =>
    `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M-34-22h68l20 24L0 56-54 2Z" fill="${to}"/><path d="M-34-22-16 2 0-22 16 2l18-24M-54 2H54M-16 2 0 56 16 2" fill="none" stroke="${from}" stroke-width="4" stroke-linejoin="round"/><path d="M-34-22h34L-16 2h-38Z" fill="${from}" fill-opacity=".55"/></g>`;
  // The order gives the chest its depth: lid and dark inside first, then coins and gems, then the
  // front panel. The middle coin reaches down to about y 371 and the panel begins at 340, so it
  // seems to lie inside.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="900" height="600" viewBox="0 0 900 600" preserveAspectRatio="xMidYMid slice"><defs>${GOLD}<radialGradient id="light" cy=".45"><stop stop-color="#FFE9A8" stop-opacity=".95"/><stop offset=".4" stop-color="#8E5BD8" stop-opacity=".6"/><stop offset="1" stop-color="#150F3A"/></radialGradient><linearGradient id="wood" x2="0" y2="1"><stop stop-color="#7A3F22"/><stop offset="1" stop-color="#3B1A10"/></linearGradient></defs><rect width="900" height="600" fill="#150F3A"/><rect width="900" height="600" fill="url(#light)"/>${[-60, -36, -12, 12, 36, 60].map((turn) => `<path transform="rotate(${turn} 450 340)" d="M450 340 420-200h60Z" fill="#FFF3C4" fill-opacity=".16"/>`).join('')}<path d="M230 300c0-130 440-130 440 0l-24 60H254Z" fill="url(#wood)" stroke="url(#gold)" stroke-width="12"/><path d="M262 300c10-84 366-84 376 0Z" fill="#1E0E1E"/>${coin(330, 312, 1)}${coin(392, 290, 1.15)}${coin(530, 292, 1.1)}${coin(590, 316, 0.95)}${gem(450, 262, '#9CF0C0', '#1B9C63', 0)}${gem(352, 250, '#A7D6FF', '#2668D6', -18)}${gem(550, 250, '#FFB3DC', '#C42A86', 18)}${coin(455, 330, 1.2)}<path d="M236 340h428l-22 176H258Z" fill="url(#wood)" stroke="url(#gold)" stroke-width="12" stroke-linejoin="round"/><path d="M300 340l10 176M600 340l-10 176" stroke="url(#gold)" stroke-width="14"/><rect x="414" y="352" width="72" height="84" rx="10" fill="url(#gold)" stroke="#6B4314" stroke-width="4"/><circle cx="450" cy="386" r="11" fill="#3B1A10"/><path d="M444 390h12l5 28h-22Z" fill="#3B1A10"/>${star(180, 140, 3, 0.9)}${star(730, 110, 2.4, 0.8)}${star(770, 400, 1.8, 0.7)}${star(130, 410, 2, 0.7)}</svg>`;
}
