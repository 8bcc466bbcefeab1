export { cx } from './cx';
export { mergeClasses } from './mergeClasses';
export { tv, type VariantProps } from './tv';
