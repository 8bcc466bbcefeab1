import type { ReactNode } from 'react';
import type { TypographySize, TypographyVariant } from '../Typography/typographyMap';
import type { LogoLockupGap } from './logoLockupStyles';

export interface LogoSlot {
  content: ReactNode;
  /** Opens in the system's browser; wins over `onPress`. */
  href?: string;
  onPress?: () => void;
  accessibilityLabel?: string;
}

export interface DividerConfig {
  show?: boolean;
  color?: string;
  width?: number;
}

export interface BisectConfig {
  text: string;
  variant?: TypographyVariant;
  size?: TypographySize;
  color?: string;
}

export interface SkeletonSize {
  width: number;
  height: number;
}

export interface LogoLockupProps {
  slots?: (LogoSlot | ReactNode)[];
  /** In steps of 4 pixels. */
  gap?: LogoLockupGap;
  /** Which gaps get a line; a list names one for each gap. */
  divider?: false | 'first' | 'all' | DividerConfig | (DividerConfig | undefined)[];
  dividerColor?: string;
  /** A text between the logos, in place of lines. */
  bisect?: BisectConfig;
  skeleton?: SkeletonSize[];
  className?: string;
  id?: string;
  testID?: string;
}
