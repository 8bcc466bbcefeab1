/*
 * With null here, mfaRateLimit reads its deadline from memory instead.
 */
import type { TabStore } from './tabStore.types';

export const tabStore = (): TabStore | null => null;
