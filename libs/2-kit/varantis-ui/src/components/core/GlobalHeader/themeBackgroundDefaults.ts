/*
 * Holds the header's standard colours per theme, one table for the mobile layout and one for the
 * wide. A brand is listed once and spread over its light and dark themes. useGlobalHeader picks
 * the table, and a page's own colours come before it.
 */
import { mixColors, parseColor, toHex } from '../../../theme/colorMath';
import type { ThemeKey } from '../../../theme/themeKeys';
import type { HeaderBackground } from './types';

type Table = Record<ThemeKey, HeaderBackground>;

const BLACK = { r: 0, g: 0, b: 0, a: 1 };
/**
 * Keeps 68 percent of each colour channel: 23, 52 and 50 of #173432 become 16, 35 and 34, which is
 * #102322. A colour that cannot be parsed comes back as it is.
 */
const darker = (color: string): string => {
  const parsed = parseColor(color);
  return parsed ? toHex(mixColors(parsed, BLACK, 0.68)) : color;
};

const faded = (color: string): HeaderBackground => ({
  primaryColor: color,
  secondaryColor: color,
  gradient: 'horizontal',
  colorType: 'dark',
  fades: [{ preset: 'centerFade', width: 300 }],
});
/**
 * Where the second colour is left out, the readers of these tables repeat the first.
 */
const plain = (primaryColor: string, secondaryColor?: string): HeaderBackground => ({
  primaryColor,
  secondaryColor,
  gradient: 'none',
});

/**
 * Both modes share one object, so a change to it would show in both. The cast hides gaps from the
 * compiler: a new brand must be added to the Record type here by hand.
 */
const inBothModes = (brands: Record<'vrn' | 'bq' | 'vrn-orlenza' | 'quenmark', HeaderBackground>): Table =>
  Object.fromEntries(
    Object.entries(brands).flatMap(([brand, background]) => [
      [`${brand}-light`, background],
      [`${brand}-dark`, background],
    ]),
  ) as Table;

export const themeBackgroundDefaultsMobile: Table = inBothModes({
  vrn: faded('#013A39'),
  bq: faded('#041E42'),
  'vrn-orlenza': plain('#000000'),
  quenmark: plain('#263456'),
});

/**
 * The second colour is that of the upper row. Scaling black gives black again, so vrn-orlenza
 * names its own.
 */
export const themeBackgroundDefaultsWeb: Table = inBothModes({
  vrn: plain('#173432', darker('#173432')),
  bq: plain('#041E42', darker('#041E42')),
  'vrn-orlenza': plain('#000000', '#0E101A'),
  quenmark: plain('#263456', darker('#263456')),
});
