export { type Leg, LegBadge, type LegBadgeProps, type LegIcon, LegBullet, Legs, type LegsProps } from './Legs';
export { bulletStyles, getLegBulletLayoutStyles, legsStyles } from './legsStyles';
export { formatString, parseTypographyType } from './legText';
