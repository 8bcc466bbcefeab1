export type SizeToken = '2xs' | 'xs' | 'sm' | 'md' | 'lg' | 'xl' | '2xl' | '3xl' | '4xl' | '5xl';

export interface SizeStyle {
  sizeMap: { width?: number; height?: number };
  /** Keeps a picture from being squeezed by its neighbours in a row. */
  style: { flexShrink: 0 };
}

/** Each step fills what a button of that size leaves inside its padding: 44 less 24 is 20 for "md". */
export const sizePixels: Record<SizeToken, number> = {
  '2xs': 10,
  xs: 12,
  sm: 16,
  md: 20,
  lg: 24,
  xl: 28,
  '2xl': 32,
  '3xl': 48,
  '4xl': 64,
  '5xl': 72,
};

const PIXELS = /^(\d+(?:\.\d+)?)(px)?$/;

export const sizeStyles = (size?: SizeToken | number | string | null, scale = sizePixels): SizeStyle => {
  const pixels =
    typeof size === 'string' ? (scale[size as SizeToken] ?? Number(PIXELS.exec(size)?.[1] ?? Number.NaN)) : size;
  const box = typeof pixels === 'number' && Number.isFinite(pixels) ? { width: pixels, height: pixels } : {};
  return { sizeMap: box, style: { flexShrink: 0 } };
};

/** A size for the icon inside a box of the given size. */
const adjustedSizeMap: Record<SizeToken, SizeToken | number> = {
  '5xl': 56,
  '4xl': '3xl',
  '3xl': 32,
  '2xl': 'xl',
  xl: 'md',
  lg: 'sm',
  md: 'xs',
  sm: '2xs',
  xs: '2xs',
  '2xs': '2xs',
};

export const getAdjustedSize = (size?: string | number): string | number =>
  typeof size === 'string' && size ? (adjustedSizeMap[size as SizeToken] ?? size) : 'md';
