export { Badge } from './Badge';
export { BadgeStyles } from './badgeStyles';
export { BadgeVariantContent } from './BadgeVariantContent';
export { formatNumber } from './formatNumber';
export { formatText } from './formatText';
export type { BadgeGradient, BadgeIcon, BadgeProps, BadgeTier, BadgeVariant } from './types';
export { useBadge } from './useBadge';
