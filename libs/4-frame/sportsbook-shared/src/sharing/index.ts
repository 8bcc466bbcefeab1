/** Hands texts to other apps. */
export { shareText } from './shareText';
