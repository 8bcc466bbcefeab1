/*
 * Draws a message beside an icon, with the look chosen by its type. `LOOKS` supplies icon, colour
 * and tint, and the variant decides whether tint and padding are used. The banner keeps no state
 * of its own: its close button only calls `onDismiss`, so it stays until the parent stops
 * rendering it.
 */
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface StatusBannerProps {
  type: 'info' | 'warning' | 'error';
  message: ReactNode;
  /** "plain" is a line of text under a field, without the tinted box. */
  variant?: 'box' | 'plain';
  size?: 'sm' | 'md';
  align?: 'left' | 'center';
  dismissible?: boolean;
  onDismiss?: () => void;
  testID?: string;
}

/**
 * Warning and error share an icon and differ in colour alone. A type added to the props needs an
 * entry here too.
 */
const LOOKS = {
  info: { icon: 'icon_ui_info', color: 'status-informational', box: 'bg-status-informational-minimal' },
  warning: { icon: 'icon_ui_warning', color: 'status-alert', box: 'bg-status-alert-minimal' },
  error: { icon: 'icon_ui_warning', color: 'status-negative', box: 'bg-status-negative-minimal' },
} as const;

export function StatusBanner(props: StatusBannerProps) {
  const { type, message, variant = 'box', size = 'md', align = 'left', dismissible, onDismiss, testID } = props;
  const { icon, color, box } = LOOKS[type];
  const isPlain = variant === 'plain';
  // Only a string is wrapped in a Body, one step below the banner's size: 'md' gives 'sm', and
  // 'sm' gives 'xs'. Other nodes bring their own text style, and `size` does not reach them.
  const text = typeof message === 'string' ? <Body size={size === 'sm' ? 'xs' : 'sm'}>{message}</Body> : message;
  return (
    <View
      testID={testID}
      className={cx(
        'w-full flex-row items-start gap-xs',
        align === 'center' && 'justify-center',
        !isPlain && cx('rounded-md p-sm', box),
      )}
    >
      <Icon name={icon} size={isPlain ? 16 : 20} color={color} decorative />
      <View className={isPlain ? 'shrink' : 'flex-1'}>{text}</View>
      {dismissible ? (
        <Pressable role="button" accessibilityLabel="Dismiss" hitSlop={12} onPress={onDismiss}>
          <Icon name="icon_ui_x" size={20} color="fg-subtle" decorative />
        </Pressable>
      ) : null}
    </View>
  );
}
