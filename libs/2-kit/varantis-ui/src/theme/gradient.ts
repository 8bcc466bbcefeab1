/**
 * Recognises gradient texts and lists their hexadecimal and rgb colours in order of appearance.
 */
const COLORS = /#[0-9a-f]{3,8}\b|rgba?\([^)]*\)/gi;

export const isGradient = (value: unknown): value is string => typeof value === 'string' && value.includes('gradient');

export const extractGradientColors = (value: unknown): string[] | undefined =>
  isGradient(value) ? (value.match(COLORS) ?? undefined) : undefined;
