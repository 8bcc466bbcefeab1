/**
 * Turns sizes and colour names into CSS text: numbers gain a unit, names become variable
 * references.
 */
const SIZED = /(px|rem|em|ch|vh|vw|pt|%)$/;
const VUI_PREFIX = /vui-(bg|text|border)-/;
const VALID_COLOR = /^(#[0-9a-f]{3,8}|rgba?|hsla?|var\(--[\w-]+\))/i;

export const cssSize = <T>(value: T, unit = 'px'): T | string => {
  if (typeof value === 'string' && SIZED.test(value)) return value;
  return typeof value === 'number' ? `${value}${unit}` : value;
};

/**
 * Looks anywhere in the text, so a gradient holding a hexadecimal colour counts too; isValidColor
 * tests only the start.
 */
export const isRawCSSColor = (value: unknown): boolean =>
  typeof value === 'string' && ['#', 'rgb', 'hsl', 'var(--'].some((mark) => value.includes(mark));

export const isValidColor = (value: unknown): boolean => typeof value === 'string' && VALID_COLOR.test(value);

export const cssColor = (name: string): string => {
  if (!name || isRawCSSColor(name)) return name;
  // "vui-bg-default" becomes var(--default), "fg-default" becomes var(--color-fg-default).
  return VUI_PREFIX.test(name) ? `var(--${name.replace(VUI_PREFIX, '')})` : `var(--color-${name})`;
};

export const cssRadius = (name: string): string => `var(--${name})`;
