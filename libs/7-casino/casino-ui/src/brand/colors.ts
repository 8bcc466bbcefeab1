/** The casino brands' colours. A gradient with a LOCATIONS list has a stop for each of its colours. */
export const VOG_HIGHLIGHT_FIVE = ['#3D488C', '#56107F'] as const;
export const VOG_HIGHLIGHT_FOUR = ['#56107F', '#3D488C'] as const;
export const VOG_GOLD_BORDER = '#B7833F';
export const VOG_GOLD_LINEAR = ['#B7833F', '#E3B45F', '#F5E8BB', '#EEDB9F', '#E3B45F', '#D69F63'] as const;
/**
 * Belongs to VOG_GOLD_LINEAR by position, so a colour added there needs a location here at the
 * same index.
 */
export const VOG_GOLD_LINEAR_LOCATIONS = [0.0442, 0.2646, 0.4758, 0.6365, 0.8384, 0.9624] as const;
/**
 * VOG_GOLD_LINEAR at 40% opacity, colour by colour: #B7833F is 183, 131, 63. It shares that list's
 * locations, so the two must keep the same length and order.
 */
export const VOG_GOLD_LINEAR_40 = [
  'rgba(183, 131, 63, 0.4)',
  'rgba(227, 180, 95, 0.4)',
  'rgba(245, 232, 187, 0.4)',
  'rgba(238, 219, 159, 0.4)',
  'rgba(227, 180, 95, 0.4)',
  'rgba(214, 159, 99, 0.4)',
] as const;
/**
 * Only the fifth colour differs from VOG_GOLD_LINEAR, but the locations are its own and run the
 * full way from 0 to 1.
 */
export const VOG_GOLD_FILL = ['#B7833F', '#E3B45F', '#F5E8BB', '#EEDB9F', '#F7E2A1', '#D69F63'] as const;
export const VOG_GOLD_FILL_LOCATIONS = [0, 0.24, 0.535, 0.715, 0.89, 1] as const;
export const QMK_HIGHLIGHT_4 = ['#365086', '#3F568C'] as const;
export const QMK_HIGHLIGHT_FIVE = ['#3F568C', '#50679A'] as const;
export const SILVER_LINEAR = ['#696969', '#A8A8A6', '#F9F8F6', '#D4D4D4', '#7F7F7F'] as const;
export const SILVER_LINEAR_LOCATIONS = [0.1587, 0.3822, 0.5812, 0.7579, 0.885] as const;
export const SILVER_FILL = ['#A8A8A6', '#F9F8F6', '#D4D4D4'] as const;
export const SILVER_FILL_LOCATIONS = [0.4173, 0.6238, 0.7758] as const;
export const VOG_BADGE_BACKGROUND = '#2A2A2E';
export const TOP_RANK_BG_GRADIENT = ['#141929', '#242A40'] as const;
export const VOG_CARD_TOP_BORDER = [
  'rgba(19, 24, 40, 0.10)',
  '#5DBCC8',
  '#F537B6',
  'rgba(93, 188, 200, 0.75)',
  'rgba(35, 42, 64, 0.10)',
] as const;
export const VOG_CARD_TOP_BORDER_LOCATIONS = [0, 0.25, 0.5, 0.75, 1] as const;
export const VOG_INFO_PILL_BORDER = ['#D734A4', '#BC48FF', '#5CBAC6', '#BC48FF', '#D734A4'] as const;
export const GOLD_PRIZE_FILL = ['#FAF88E', '#E6B148', '#C8993B'] as const;
export const GOLD_PRIZE_FILL_LOCATIONS = [0, 0.5, 1] as const;

/** For a gradient view: from left to right, and from top to bottom. */
export const GRADIENT_HORIZONTAL = { start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } };
export const GRADIENT_VERTICAL = { start: { x: 0.5, y: 0 }, end: { x: 0.5, y: 1 } };

/**
 * Has just what can be spread into a GlowConfig; widths, radius and glow are added there.
 */
interface BorderGradient {
  colors: readonly string[];
  direction: 'horizontal' | 'vertical' | 'diagonal';
}

/**
 * One flat colour in the shape of a gradient: with both ends alike, the direction makes no visible
 * difference.
 */
const twice = (color: string): BorderGradient => ({ colors: [color, color], direction: 'horizontal' });

/**
 * Takes over the colours alone, as the type has no place for their locations.
 */
export const VOG_GOLD_GRADIENT: BorderGradient = { colors: [...VOG_GOLD_LINEAR], direction: 'diagonal' };
export const QMK_CREAM_GRADIENT = twice('rgba(255, 241, 214, 0.6)');
export const VRN_DARK_GREEN_GRADIENT = twice('#00E285');
export const VRN_LIGHT_GREEN_GRADIENT = twice('#0E774A');

/** As a stylesheet writes it. There is a location for every color. */
export function toCssLinearGradient(colors: readonly string[], locations: readonly number[], angle = 180): string {
  // Colours and locations are paired by index. toFixed cuts the noise of floating point, and
  // Number drops the zeros it leaves: 0.5 becomes "50.00" and then 50, while 0.4173 becomes 41.73.
  const stops = colors.map((color, index) => `${color} ${Number((locations[index]! * 100).toFixed(2))}%`);
  return `linear-gradient(${angle}deg, ${stops.join(', ')})`;
}
