/**
 * The mark on each edition's icon, in a box of 480 by 480. Android also shows it as a plain white outline
 * beside notifications, so nothing in it may only be told apart by its colour.
 */
import { brockfieldInitial, mississippi, quenmarkInitial, washington } from './letters.mjs';
import { goblet, laurel } from './shapes.mjs';

const METAL = 'url(#gold)';

const initial = ({ path, width, height }, size, fill, cy = 240) =>
  `<path transform="translate(${240 - (width * size) / 2} ${cy - (height * size) / 2}) scale(${size})" d="${path}" fill="${fill}"/>`;

const wreath = (inside) => `${laurel(240, 232, 165, METAL)}${inside}`;
const cup = `<g transform="translate(132 118) scale(0.9)">${goblet(METAL)}</g>`;

/** The sportsbook of one state carries that state's letters, cut out of a sign below the wreath. */
const ofState = (letters) => `${wreath(cup)}
  <mask id="letters"><rect width="480" height="480" fill="#fff"/>${initial(letters, 1.15, '#000', 396)}</mask>
  <rect x="176" y="360" width="128" height="72" rx="20" fill="${METAL}" mask="url(#letters)"/>`;

const spade = `
  <path d="M240 132c22 44 82 66 82 116a42 42 0 0 1-72 29c2 26 10 40 26 51h-72c16-11 24-25 26-51a42 42 0 0 1-72-29c0-50 60-72 82-116Z" fill="${METAL}"/>`;

/** A shield over running water. */
const shield = `
  <path d="M240 52c52 30 100 42 152 44v128c0 96-58 164-152 206C146 388 88 320 88 224V96c52-2 100-14 152-44Z"
    fill="none" stroke="${METAL}" stroke-width="20" stroke-linejoin="round"/>
  ${initial(brockfieldInitial, 4.3, '#FFFFFF', 204)}
  <path d="M148 328q23-22 46 0t46 0 46 0 46 0M194 366q23-22 46 0t46 0" fill="none" stroke="${METAL}" stroke-width="15" stroke-linecap="round"/>`;

/** The rim of a chip, or of a wheel. */
const rim = (count, width) =>
  `<circle cx="240" cy="240" r="184" fill="none" stroke="${METAL}" stroke-width="16"/>
   <circle cx="240" cy="240" r="132" fill="none" stroke="${METAL}" stroke-width="7"/>
   ${Array.from({ length: count }, (_, index) => `<rect x="${240 - width / 2}" y="64" width="${width}" height="32" fill="${METAL}" transform="rotate(${(index * 360) / count} 240 240)"/>`).join('')}`;

export const appMarks = {
  'varantis-sportsbook': wreath(cup),
  'varantis-mississippi': ofState(mississippi),
  'varantis-washington-orvanic': ofState(washington),
  'brockfield-nevada': shield,
  'varantis-orlenza-online': `${rim(8, 44)}<path d="M170 168h46l24 106 24-106h46l-50 154h-40Z" fill="${METAL}"/>`,
  'quenmark-online-casino': `${rim(24, 9)}${initial(quenmarkInitial, 3.6, '#FFFFFF', 236)}`,
  'varantis-poker': wreath(spade),
};
