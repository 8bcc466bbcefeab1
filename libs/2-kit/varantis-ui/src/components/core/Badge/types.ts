import type { ReactNode } from 'react';
import type { ViewProps, ViewStyle } from 'react-native';
import type { TextFormat } from './formatText';

export type BadgeType = 'strong' | 'minimal' | 'subtle';
export type BadgeStatus = 'default' | 'positive' | 'negative' | 'alert' | 'info' | 'accent';
export type BadgeSize = 'xs' | 'sm' | 'md';
type BadgeTier = 'gold' | 'platinum' | 'diamond' | 'auren' | 'virelle' | 'zenith-crest';
export type BadgeVariant = 'rewards' | `rewards-${BadgeTier}`;

interface BadgeIcon {
  name: string;
  size?: string | number;
  [imageProp: string]: unknown;
}

export interface BadgeGradient {
  colors: readonly string[];
  direction?: 'horizontal' | 'vertical' | 'diagonal';
}

/** The outline of a "minimal" badge is a ring: `className` may give it another colour or take it away. */
export interface BadgeProps extends Omit<ViewProps, 'children'> {
  /** The label; a number is shown as a count, capped by `max`. */
  text?: string | number;
  max?: number;
  compact?: boolean;
  textFormat?: TextFormat;
  /** "rewards" makes a loyalty badge, of `tier` when one is given. */
  type?: BadgeType | 'rewards';
  tier?: BadgeTier;
  variant?: BadgeVariant;
  status?: BadgeStatus;
  shape?: 'square' | 'round';
  size?: BadgeSize;
  /** Shows dots in place of the icon. */
  loading?: boolean;
  icon?: string | BadgeIcon;
  iconColor?: string;
  /** Colour tokens or raw colours, in place of those of type and status. */
  bgColor?: string;
  fgColor?: string;
  borderColor?: string;
  gradient?: BadgeGradient;
  showDropShadow?: boolean;
  position?: Pick<ViewStyle, 'top' | 'left' | 'right' | 'bottom'>;
  children?: ReactNode;
}
