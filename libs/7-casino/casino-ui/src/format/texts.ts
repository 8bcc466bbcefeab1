/** A limit without its ".00". */
const normalizeMinMaxValue = (value?: string | null): string => (value || '0').replace(/\.00$/, '');

/**
 * A null or empty limit becomes "0"; "100.000" stays, as only an exact ".00" at the end goes.
 */
export const formatMinMaxBetLimits = ({ min, max }: { min?: string | null; max?: string | null }) => ({
  min: normalizeMinMaxValue(min),
  max: normalizeMinMaxValue(max),
});

/** "Classic Roulette (Live)" is called "Classic Roulette". */
export const stripParenthesizedText = (text: string): string => text.replace(/\s*\(.*?\)/g, '').trim();

/**
 * A query may follow the ending, as in "a.m3u8?x", but not a fragment or a slash.
 */
export const isVideoUrl = (url: string): boolean => /\.(mp4|webm|mov|m3u8)(\?|$)/i.test(url);
export const isLottieAsset = (url?: string | null): boolean => /\.json$/i.test(url ?? '');
export const isStaticImage = (url?: string | null): boolean => /\.(png|jpe?g)$/i.test(url ?? '');
