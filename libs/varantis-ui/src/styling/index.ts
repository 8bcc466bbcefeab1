export { cx } from './cx';
export { tv, type VariantProps } from './tv';
