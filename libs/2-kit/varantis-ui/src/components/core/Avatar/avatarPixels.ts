import type { SizeToken } from '../Image/sizes';

/** An avatar is a box of its own, so its steps are not those of the icons inside it. */
export const avatarPixels: Record<SizeToken, number> = {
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
