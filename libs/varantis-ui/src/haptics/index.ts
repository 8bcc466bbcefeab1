export { haptic, hapticsEnabled$, setHapticsEnabled, useHaptics } from './haptic';
