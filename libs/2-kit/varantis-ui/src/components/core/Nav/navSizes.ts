/*
 * Translates size names into the measures of the bar and its stacked items.
 */
import type { NavSize } from './types';

const stackedIconSizeMap: Partial<Record<string, number>> = { xs: 32, sm: 36, md: 42, lg: 48 };
const navSizeHeightMap: Partial<Record<string, number>> = { xs: 32, sm: 36, md: 44, lg: 52 };
export const stackedItemSizeMap: Record<NavSize, 'sm' | 'md' | 'lg'> = { xs: 'sm', sm: 'sm', md: 'md', lg: 'lg' };

export const stackedIconSize = (size?: string) => (size && stackedIconSizeMap[size]) || 36;
/**
 * An absent or unknown size gives the 'lg' height here, but the 'sm' icon size above.
 */
export const navHeight = (size?: string) => (size && navSizeHeightMap[size]) || 52;
