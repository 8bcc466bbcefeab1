import type { HapticKind } from './types';

// A browser has nothing to play: no kind has a feedback.
export const deviceFeedback: Partial<Record<HapticKind, () => Promise<void>>> = {};
