/**
 * Draws an SVG of 960 by 540 in which three numbered cards show how a bonus is used. The file name
 * only selects the bonus's label; everything else is fixed. FRAME supplies background and font,
 * slip places a card, and the remaining helpers return fragments in the card's own coordinates, so
 * they can be reused on any card. Text is inserted without escaping, so labels must be valid SVG
 * text.
 */
const FRAME = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="960" height="540" viewBox="0 0 960 540"><defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="#0b4a38"/><stop offset="1" stop-color="#06231b"/></linearGradient></defs><path fill="url(#g)" d="M0 0h960v540H0z"/><g font-family="Oswald, 'Arial Narrow', sans-serif" font-weight="700">${content}</g></svg>`;

const line = (x: number, y: number, width: number, color = '#cbd5e1') =>
  `<rect x="${x}" y="${y}" width="${width}" height="12" rx="6" fill="${color}"/>`;

/** Three small betslips, one after the other: the bonus button, the choice, and the bet with its bonus. */
function slip(index: number, name: string, content: string): string {
  // Cards are 260 wide and start at 60, 350 and 640, which leaves gaps of 30 for the arrows and a
  // margin of 60 at the right as well. The last card gets no arrow.
  const x = 60 + index * 290;
  return `<g transform="translate(${x} 70)"><rect width="260" height="360" rx="24" fill="#fff"/><circle cx="34" cy="36" r="16" fill="#0d7a55"/><text x="34" y="43" font-size="20" text-anchor="middle" fill="#fff">${index + 1}</text><text x="62" y="44" font-size="21" fill="#0f172a">${name}</text>${content}</g>${index < 2 ? `<path d="M${x + 266} 250h14m-8-9 9 9-9 9" fill="none" stroke="#8ff0bd" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>` : ''}`;
}

/**
 * A selection in the betslip, hinted at by two bars and its odds. The first and third cards share
 * it.
 */
const leg = `${line(24, 88, 120, '#334155')}${line(24, 112, 96)}<text x="236" y="108" font-size="24" text-anchor="end" fill="#0d7a55">+120</text>`;
/**
 * The chosen one turns green and gets a tick at y + 31, half of its height of 62.
 */
const option = (y: number, name: string, isChosen: boolean) =>
  `<rect x="20" y="${y}" width="220" height="62" rx="14" fill="${isChosen ? '#d8f5e6' : '#f1f5f9'}" stroke="${isChosen ? '#0d7a55' : '#e2e8f0'}" stroke-width="4"/><text x="38" y="${y + 39}" font-size="22" fill="#0f172a">${name}</text>${isChosen ? `<path d="M200 ${y + 31}l9 9 17-19" fill="none" stroke="#0d7a55" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>` : ''}`;

/** The picture beside the text on how a kind of bonus is used. */
export function drawHowTo(file: string): string {
  // "reset" is tested first and wins if a name contains both words. Any other name gets the $10
  // Bonus, so each request yields a picture.
  const name = file.includes('reset') ? 'Bet Reset' : file.includes('multiplier') ? '2x Credits' : '$10 Bonus';
  const button = `<rect x="20" y="160" width="220" height="56" rx="28" fill="#fde68a"/><text x="130" y="197" font-size="23" text-anchor="middle" fill="#713f12">Bonuses</text><circle cx="222" cy="162" r="15" fill="#c2410c"/><text x="222" y="170" font-size="20" text-anchor="middle" fill="#fff">2</text>`;
  // Grey on the first two cards, green on the third, where the bet is ready to be placed.
  const place = (color: string) =>
    `<rect x="20" y="288" width="220" height="50" rx="25" fill="${color}"/><text x="130" y="321" font-size="21" text-anchor="middle" fill="#fff">Place Bet</text>`;
  return FRAME(
    slip(0, 'Open Bonuses', leg + button + place('#94a3b8')) +
      slip(1, 'Choose one', option(84, name, true) + option(160, 'Profit Boost', false) + place('#94a3b8')) +
      slip(2, 'Place your bet', leg + option(160, name, true) + place('#0d7a55')),
  );
}
