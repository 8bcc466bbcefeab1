export { haptic } from './haptic';
