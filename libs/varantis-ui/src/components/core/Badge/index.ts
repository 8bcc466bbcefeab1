export { Badge } from './Badge';
export { BadgeVariantContent } from './BadgeVariantContent';
export { formatNumber } from './formatNumber';
export { formatText } from './formatText';
export type { BadgeProps } from './types';
