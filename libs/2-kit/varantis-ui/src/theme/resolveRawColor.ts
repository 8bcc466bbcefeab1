/*
 * Resolves a colour token to its stored value, asking the theme's table before the base one; an
 * unknown theme is read as "vrn-dark".
 */
import { baseTable } from './tables/baseTable';
import { themeTables } from './tables/themeTables';

type Colors = Record<string, string | undefined>;
interface Table {
  colors?: Colors;
  default?: { colors?: Colors };
}

const colorsOf = (table: Table): Colors => table.colors ?? table.default?.colors ?? {};
const isRaw = (text: string) => text.startsWith('#') || text.startsWith('rgb');

/** The value behind a token, for the places where a class can't go: gradients, drawings, switches. */
export const resolveRawColor = (name?: string | null, fallback = 'transparent', theme = 'vrn-dark'): string => {
  const registry = themeTables as Record<string, Table>;
  const themed = colorsOf(registry[theme] ?? themeTables['vrn-dark']);
  const base = colorsOf(baseTable);

  const lookUp = (key: string) =>
    themed[`--color-${key}`] ?? themed[`--${key}`] ?? base[`--color-${key}`] ?? base[`--${key}`];

  if (name && isRaw(name)) return name;
  // "var(--color-fg-default)" is reduced to "color-fg-default", which the look-up then finds under
  // its plain "--" form.
  const found = name ? lookUp(/var\(--([^),\s]+)/.exec(name)?.[1] ?? name.replace(/^--/, '')) : undefined;
  if (found !== undefined) return found;
  if (!fallback || isRaw(fallback)) return fallback;
  // The fallback may be a token as well; if neither table has it, it is returned unchanged.
  return lookUp(fallback.replace(/^--/, '')) ?? fallback;
};
