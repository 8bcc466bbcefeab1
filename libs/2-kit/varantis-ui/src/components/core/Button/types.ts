import type { ReactNode, Ref } from 'react';
import type { GestureResponderEvent, PressableProps, StyleProp, View, ViewStyle } from 'react-native';
import type { ButtonType } from '../../../theme/tables/buttonColors';
import type { ButtonSize, ButtonStatus } from '../../../theme/tables/buttonTokens';
import type { IconProps } from '../Icon/Icon';
import type { ForceReadability } from './useForceReadability';

export type ButtonIcon = string | (Partial<IconProps> & { name: string });

export interface NotificationMarker {
  type?: 'dot' | (string & {});
  position?: 'trailing' | (string & {});
  icon?: string;
  iconColor?: string;
  bgColor?: string;
}

type PressHandler = (event: GestureResponderEvent) => void;

export interface ButtonProps extends Omit<PressableProps, 'children' | 'style' | 'role' | 'onPress' | 'disabled'> {
  ref?: Ref<View>;
  text?: string | number;
  children?: ReactNode;
  type?: ButtonType;
  size?: ButtonSize;
  variant?: 'loyalty' | 'pill';
  status?: ButtonStatus | null;
  fluid?: boolean;
  disabled?: boolean;
  /** Spoken too. Pass `false` as well as `true`, so that it is known as a button that can be selected. */
  selected?: boolean;
  /** Like the status "pending": the action is under way. */
  loading?: boolean;
  leftIcon?: ButtonIcon | null;
  rightIcon?: ButtonIcon | null;
  description?: ReactNode | { text: string };
  descriptionSize?: string;
  descriptionColor?: string;
  notification?: NotificationMarker | null;
  forceReadability?: ForceReadability | null;
  showFocusRing?: boolean;
  showDisabledCursor?: boolean;
  onPress?: PressHandler | null;
  onClick?: PressHandler | null;
  className?: string;
  style?: StyleProp<ViewStyle>;
  minWidth?: number;
  /** Colour of label and icons, where a screen needs another than the type's. */
  color?: string;
  role?: string;
  /** It leads to another page, and is spoken as a link. */
  asLink?: boolean;
}
