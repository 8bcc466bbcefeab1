export { cx } from './cx';
export { tv } from './tv';
