export { type Leg, LegBadge, type LegBadgeProps, LegBullet, Legs, type LegsProps } from './Legs';
export { bulletStyles, getLegBulletLayoutStyles, legsStyles } from './legsStyles';
export { formatString, parseTypographyType } from './legText';
