import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ObservableProp } from '../../../hooks/useObservableProp';
import type { BadgeProps } from '../Badge/types';
import type { IconProps } from '../Icon';
import type { DetailPreset } from './detailPresets';

type DetailIcon = string | (Partial<IconProps> & { [field: string]: unknown }) | null;

export interface DetailProps {
  tag?: ObservableProp<ReactNode>;
  fgColor?: string;
  /** A type variant and a size, such as "body-xs-bold" or "heading-sm". */
  textSize?: string;
  bgColor?: string;
  leftIcon?: DetailIcon;
  rightIcon?: DetailIcon;
  leftBadge?: BadgeProps;
  dividerColor?: string;
  /** A divider before this item; the first item never has one. */
  showDivider?: boolean;
  isFirst?: boolean;
  isLast?: boolean;
  padRight?: boolean;
  noMargin?: boolean;
  classes?: string;
  allowTextWrap?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What callers list: a detail, which may name a preset and carry its inputs. */
export interface DetailItem extends DetailProps {
  key?: string;
  type?: DetailPreset;
  date?: string;
  asRelative?: boolean;
  shortDateNames?: boolean;
  /** Further settings of the preset's icon, such as the bases taken. */
  options?: unknown;
  size?: IconProps['size'];
}
