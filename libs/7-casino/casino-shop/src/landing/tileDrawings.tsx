/*
 * Builds the landing page's artwork as SVG source strings, put together once when the module
 * loads, and wraps each in a component that hands it to Drawing at the full size of its parent.
 * The small helpers return fragments placed by their arguments, and a drawing joins them in
 * painting order, so a later piece covers an earlier one. A fragment that paints with `url(#%g)`
 * works only in a drawing that has GOLD in its defs.
 */
import { Drawing } from '../artwork/Drawing';

const GOLD = `<linearGradient id="%g" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FBF1C8"/><stop offset=".5" stop-color="#E3B45F"/><stop offset="1" stop-color="#A8712F"/></linearGradient>`;

/**
 * The rotation comes after the translation, so a note turns about its own top left corner and that
 * corner stays at x, y.
 */
const note = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><rect width="72" height="40" rx="5" fill="#2E9E63" stroke="#0F5A35" stroke-width="2"/><rect x="5" y="5" width="62" height="30" rx="3" fill="none" stroke="#BFF0D2" stroke-width="1.5"/><circle cx="36" cy="20" r="10" fill="#BFF0D2"/><path d="M40 15c-1-2-8-2-8 1s8 2 8 5-7 4-8 1M36 11v18" fill="none" stroke="#0F5A35" stroke-width="2"/></g>`;

/**
 * x and y are the middle of the upper face; the darker ellipse 5 units below it shows as the rim.
 */
const coin = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})"><ellipse cy="5" rx="17" ry="8" fill="#8A5A1E"/><ellipse rx="17" ry="8" fill="url(#%g)" stroke="#8A5A1E" stroke-width="1.5"/></g>`;

/**
 * Each pile is listed from the bottom up, 84, 76, 68, so that the higher coin hides the face of
 * the one below.
 */
const BONUS_CASH = `<svg viewBox="0 0 120 100"><defs>${GOLD}</defs>${note(34, 22, 14)}${note(20, 30, -8)}${coin(36, 84)}${coin(36, 76)}${coin(36, 68)}${coin(82, 86)}${coin(82, 78)}</svg>`;

// Shapes, not letters: text in a drawing would be taken for the tile's own.
const reel = (x: number) =>
  `<rect x="${x}" y="32" width="24" height="38" rx="3" fill="#FFF"/><path d="M${x} 35q12-6 24 0v8h-24zM${x} 67q12 6 24 0v-8h-24z" fill="#1A1440" fill-opacity=".14"/><path d="M${x + 4} 40h16v5l-8 18h-7l8-17h-9Z" fill="#C2182B"/>`;

/**
 * The reels are 24 wide and start 25 apart, at 19, 44 and 69, so the last ends at 93, inside the
 * frame that reaches from 16 to 96.
 */
const BONUS_SPINS = `<svg viewBox="0 0 120 100"><defs>${GOLD}<linearGradient id="%r" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#8C5BE8"/><stop offset="1" stop-color="#3B1E8A"/></linearGradient></defs><path d="M12 88V36C12 4 100 4 100 36v52Z" fill="url(#%r)" stroke="url(#%g)" stroke-width="4"/><rect x="16" y="28" width="80" height="46" rx="6" fill="url(#%g)"/>${reel(19)}${reel(44)}${reel(69)}<path d="M104 60V34" stroke="url(#%g)" stroke-width="5" stroke-linecap="round"/><circle cx="104" cy="30" r="7" fill="#E63757"/><rect x="30" y="79" width="52" height="6" rx="3" fill="#1A1440"/></svg>`;

/**
 * The whole stone is filled with `to` first, and the lighter facets and white edges are laid over
 * it.
 */
const gem = (from: string, to: string) =>
  `<svg viewBox="0 0 100 100"><path d="M28 18h44l24 26-46 44L4 44Z" fill="${to}"/><path d="M28 18h22L36 44H4Z" fill="${from}"/><path d="M36 44h28L50 88Z" fill="${from}" fill-opacity=".5"/><path d="M28 18 36 44 50 18 64 44 72 18M4 44h92M36 44 50 88 64 44" fill="none" stroke="#FFF" stroke-opacity=".65" stroke-width="2.5" stroke-linejoin="round"/></svg>`;

const GREEN = gem('#A5F5C6', '#1B9C63');
const BLUE = gem('#B5DCFF', '#2668D6');
const PINK = gem('#FFC2E4', '#C42A86');

/**
 * Twelve rays, 30 degrees apart, make the full turn of 360 about the point 70, 60. Without a kept
 * aspect ratio the ornament stretches to the shape of its tile.
 */
const ORNAMENT = `<svg viewBox="0 0 140 112" preserveAspectRatio="none"><defs><radialGradient id="%o" cx=".5" cy=".55" r=".6"><stop offset="0" stop-color="#6E5BD6" stop-opacity=".75"/><stop offset="1" stop-color="#030407" stop-opacity="0"/></radialGradient></defs><rect width="140" height="112" fill="url(#%o)"/>${Array.from({ length: 12 }, (_, index) => `<path transform="rotate(${index * 30} 70 60)" d="M70 60 66-40h8Z" fill="#F5E8BB" fill-opacity=".09"/>`).join('')}</svg>`;

const fill = { width: '100%', height: '100%' } as const;

export const IconBonusCash = () => <Drawing xml={BONUS_CASH} {...fill} />;
export const IconBonusSpins = () => <Drawing xml={BONUS_SPINS} {...fill} />;
export const DiamondGreen = () => <Drawing xml={GREEN} {...fill} />;
export const DiamondBlue = () => <Drawing xml={BLUE} {...fill} />;
export const DiamondPink = () => <Drawing xml={PINK} {...fill} />;
export const TileOrnament = () => <Drawing xml={ORNAMENT} {...fill} />;
