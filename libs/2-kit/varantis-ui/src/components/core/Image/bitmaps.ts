/**
 * Chooses which stored size of a bitmap to load and builds the lists of denser versions for a
 * screen. A named or pixel size becomes a tier, the folder may correct that tier, and both
 * builders list it with the larger ones as 1x, 2x and so on.
 */
export const FMT_SVG = 'svg';
export const FMT_PNG = 'png';
const FMT_WEBP = 'webp';
export const FMT_JPG = 'jpg';

const bitmapSizeTiers = ['sm', 'md', 'lg'] as const;
type BitmapTier = (typeof bitmapSizeTiers)[number];

type Size = string | number | null | undefined;

const SPORTS_BACKGROUNDS = 'sports-backgrounds';
const tierBySize: Record<string, BitmapTier> = {
  '2xs': 'sm',
  xs: 'sm',
  sm: 'md',
  md: 'md',
  lg: 'md',
  xl: 'md',
  '2xl': 'md',
  '3xl': 'lg',
  '4xl': 'lg',
  '5xl': 'lg',
};

const isTier = (size: Size): size is BitmapTier => (bitmapSizeTiers as readonly Size[]).includes(size);

/**
 * Pixels up to 12 give "sm", 13 to 32 "md" and more "lg". An unknown or absent size gives "md".
 */
export const getBitmapSize = (size?: Size): BitmapTier => {
  if (typeof size !== 'number') return tierBySize[size ?? ''] ?? 'md';
  if (size <= 12) return 'sm';
  return size > 32 ? 'lg' : 'md';
};

/**
 * A size that is already a tier name is kept: "lg" stays "lg" here, while getBitmapSize reads it
 * as an icon size and gives "md". Sports backgrounds use "lg" in place of "md".
 */
export const getBitmapSizeForFolder = (size?: Size, folder?: string): BitmapTier => {
  const tier = isTier(size) ? size : getBitmapSize(size);
  return folder === SPORTS_BACKGROUNDS && tier === 'md' ? 'lg' : tier;
};

/** The picture at the wanted size and every larger one, for denser screens. */
export const buildSrcSet = (
  name: string,
  imagesDir: string,
  folder: string,
  size?: Size,
  format: string = FMT_PNG,
): string | undefined => {
  const tiers = bitmapSizeTiers.slice(bitmapSizeTiers.indexOf(getBitmapSizeForFolder(size, folder)));
  // From "lg" on there is no larger file to offer, so the plain address is enough.
  if (tiers.length < 2) return undefined;
  const sub = format === FMT_WEBP ? 'webp/' : '';
  return tiers.map((tier, index) => `${imagesDir}/${folder}/${sub}${name}__${tier}.${format} ${index + 1}x`).join(', ');
};

export const buildImageSet = (
  name: string,
  format: string,
  imagesDir: string,
  folder: string,
  size?: Size,
): string | undefined => {
  const all: readonly BitmapTier[] = folder === SPORTS_BACKGROUNDS ? ['sm', 'lg'] : bitmapSizeTiers;
  const tiers = all.slice(Math.max(0, all.indexOf(getBitmapSizeForFolder(size, folder))));
  if (tiers.length < 2) return undefined;
  return `image-set(${tiers.map((tier, index) => `url("${imagesDir}/${folder}/${name}__${tier}.${format}") ${index + 1}x`).join(', ')})`;
};
