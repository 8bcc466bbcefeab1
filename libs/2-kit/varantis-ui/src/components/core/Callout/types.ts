import type { StyleProp, ViewStyle } from 'react-native';
import type { BadgeProps } from '../Badge/types';
import type { ButtonProps } from '../Button/types';

export type CalloutStatus = 'default' | 'alert' | 'positive' | 'negative' | 'info' | 'pending' | 'tooltip';
export type CalloutArrowPosition =
  | 'top'
  | 'bottom'
  | 'left'
  | 'right'
  | 'top-left'
  | 'top-right'
  | 'bottom-left'
  | 'bottom-right';

export interface CalloutProps {
  id?: string;
  status?: CalloutStatus;
  /** "minimal" drops the tinted background. */
  variant?: 'default' | 'minimal';
  title?: string;
  /** A given title or description is shown unless its flag is false. */
  showTitle?: boolean;
  description?: string;
  showDescription?: boolean;
  /** A colour token, in place of the status's own. */
  descriptionColor?: string;
  /** Read out as soon as it appears: for the outcome of something the player did. */
  announce?: boolean;
  /** In place of the status's own icon. */
  icon?: string;
  showIcon?: boolean;
  badge?: BadgeProps;
  /** Address of a picture above the description. */
  image?: string;
  /** One row: actions and dismiss control stand beside the text. */
  inline?: boolean;
  withArrow?: boolean;
  arrowPosition?: CalloutArrowPosition;
  showDismiss?: boolean;
  onClose?: () => void;
  showPrimaryCta?: boolean;
  primaryCta?: ButtonProps;
  showSecondaryCta?: boolean;
  secondaryCta?: ButtonProps;
  visible?: boolean;
  /** Keeps its place while hidden. */
  keepAlive?: boolean;
  animation?: boolean;
  position?: 'relative' | 'absolute';
  indentDescription?: boolean;
  mode?: 'light' | 'dark';
  className?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
