export { haptic, hapticsEnabled$, setHapticsEnabled, useHaptics } from './haptic';
export type { HapticKind } from './types';
