export type SizeToken = '2xs' | 'xs' | 'sm' | 'md' | 'lg' | 'xl' | '2xl' | '3xl' | '4xl' | '5xl';

export interface SizeStyle {
  sizeMap: { width?: number; height?: number };
  /** Keeps a picture from being squeezed by its neighbours in a row. */
  style: { flexShrink: 0 };
}

export const sizePixels: Record<SizeToken, number> = {
  '2xs': 8,
  xs: 10,
  sm: 12,
  md: 16,
  lg: 18,
  xl: 24,
  '2xl': 36,
  '3xl': 48,
  '4xl': 64,
  '5xl': 72,
};

const PIXELS = /^(\d+(?:\.\d+)?)(px)?$/;

export const sizeStyles = (size?: SizeToken | number | string | null): SizeStyle => {
  const pixels = typeof size === 'string' ? (sizePixels[size as SizeToken] ?? Number(PIXELS.exec(size)?.[1] ?? Number.NaN)) : size;
  const box = typeof pixels === 'number' && Number.isFinite(pixels) ? { width: pixels, height: pixels } : {};
  return { sizeMap: box, style: { flexShrink: 0 } };
};

/** A size for the icon inside a box of the given size. */
export const adjustedSizeMap: Record<SizeToken, SizeToken | number> = {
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
