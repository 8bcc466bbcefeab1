/** Hands texts to other apps. */
export { shareText } from './shareText';
export type { ShareOutcome } from './shareText';
