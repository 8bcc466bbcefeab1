/** A browser has no place that a script on the page can't read, so secrets last as long as the page. */
export { memoryKeeper as secretKeeper } from './memoryStorage';
