/*
 * Mixes a colour with near-black or white and gives back CSS text. Theme variables have no value
 * to compute with here, so the browser's color-mix does their sum, while literal colours are
 * parsed and mixed at once.
 */
import { mixColors, parseColor, toHex } from '../../../theme/colorMath';

export type ColorType = 'normal' | 'light' | 'dark' | { type: 'light' | 'dark'; amount: number };

const tints = {
  light: { css: '#fff', color: { r: 255, g: 255, b: 255, a: 1 } },
  dark: { css: 'rgb(3,3,3)', color: { r: 3, g: 3, b: 3, a: 1 } },
};

/** Tints a colour lighter or darker; the amount is the share that the colour itself keeps. */
export const processColor = (colorType: ColorType | string | undefined, color?: string): string => {
  if (!color) return '';
  const isRecord = typeof colorType === 'object';
  const kind = isRecord ? colorType.type : colorType;
  if (kind !== 'light' && kind !== 'dark') return color;
  // A record's amount is in percent, the plain names keep 40%: "light" on var(--x) gives
  // color-mix(in srgb, var(--x) 40%, #fff).
  const amount = isRecord ? colorType.amount / 100 : 0.4;
  if (color.includes('var(')) return `color-mix(in srgb, ${color} ${Math.round(amount * 100)}%, ${tints[kind].css})`;
  // Text that parseColor cannot read goes back untinted.
  const parsed = parseColor(color);
  return parsed ? toHex(mixColors(parsed, tints[kind].color, amount)) : color;
};
