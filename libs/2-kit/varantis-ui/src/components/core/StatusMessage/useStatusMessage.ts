import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import type { FieldSize } from '../Label/types';
import { StatusMessageStyles } from './StatusMessageStyles';

export type MessageStatus = 'primary' | 'alert' | 'positive' | 'negative' | 'info' | 'disabled' | 'pending';

export interface StatusMessageProps extends Omit<ViewProps, 'children' | 'role'> {
  text?: ReactNode;
  /** Wins over `text`. */
  children?: ReactNode;
  status?: MessageStatus;
  size?: FieldSize;
  /** A type name such as "body-md". */
  textSize?: string;
  /** Replaces the icon of the status. */
  icon?: string;
  iconColor?: string;
  textColor?: string;
  /** Another name for `textColor`, which wins where both are given. */
  fgColor?: string;
  role?: string;
}

const looks: Record<Exclude<MessageStatus, 'pending'>, { icon?: string; color: string; iconColor: string }> = {
  primary: { icon: 'icon_ui_info', color: 'fg-primary', iconColor: 'fg-primary' },
  alert: { icon: 'icon_ui_warning', color: 'status-alert-strong', iconColor: 'status-alert-strong' },
  positive: { icon: 'icon_ui_checkmark-circle', color: 'status-positive', iconColor: 'status-positive' },
  negative: { icon: 'icon_ui_error', color: 'status-negative', iconColor: 'status-negative' },
  info: { icon: 'icon_ui_info', color: 'status-informational', iconColor: 'status-informational' },
  disabled: { color: 'fg-moderate', iconColor: 'fg-moderate' },
};
const iconSizes = { md: 16, lg: 18, xl: 20 };

export const useStatusMessage = (props: StatusMessageProps) => {
  const { size = 'md', status, icon, iconColor, textColor, fgColor, className } = props;
  const look = status && status !== 'pending' ? looks[status] : undefined;
  const ownColor = textColor ?? fgColor;
  // The class of the status would win over a colour that the caller chose, so it stays out then.
  const classes = StatusMessageStyles({ size, status: ownColor || status === 'pending' ? undefined : status });
  return {
    _props: {
      ...props,
      _icon: icon ?? look?.icon,
      _iconSize: iconSizes[size],
      _iconColor: iconColor ?? look?.iconColor ?? ownColor ?? 'fg-default',
      _color: ownColor ?? look?.color ?? 'fg-default',
      _classes: {
        container: classes.container({ class: className }),
        text: classes.text(),
        iconWrapper: classes.iconWrapper(),
      },
    },
  };
};
