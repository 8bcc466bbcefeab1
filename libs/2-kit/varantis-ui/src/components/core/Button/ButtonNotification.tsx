/*
 * Draws the small round marker on a top corner of the button: a plain dot, or a circle with an
 * icon in it. The type picks the default colour, the diameter and the offset from the top. Shape
 * and layer come from the classes, place and measure from the inline style.
 */
import { View } from 'react-native';
import { isRawCSSColor } from '../../../theme/cssValues';
import { semanticColorsAsBackgroundClasses } from '../../../theme/semanticClasses';
import type { ButtonSize } from '../../../theme/tables/buttonTokens';
import { Icon } from '../Icon/Icon';
import type { NotificationMarker } from './types';

/**
 * On `md` a dot is 12 wide, and a marker 16 around an icon of 12.
 */
const dimensions: Record<ButtonSize, { dot: number; marker: number; icon: number }> = {
  xs: { dot: 8, marker: 10, icon: 6 },
  sm: { dot: 10, marker: 12, icon: 8 },
  md: { dot: 12, marker: 16, icon: 12 },
  lg: { dot: 14, marker: 16, icon: 12 },
};

interface ButtonNotificationProps {
  notification?: NotificationMarker | null;
  size?: ButtonSize;
  _classes: { notification: string };
}

export const ButtonNotification = ({ notification, size = 'md', _classes }: ButtonNotificationProps) => {
  if (!notification) return null;
  const { type, position = 'trailing', icon, iconColor = 'fg-global-black' } = notification;
  const isDot = type === 'dot';
  const bgColor = notification.bgColor ?? (isDot ? 'status-notification' : 'status-alert');
  const isRaw = isRawCSSColor(bgColor);
  const diameter = dimensions[size][isDot ? 'dot' : 'marker'];
  // A raw CSS colour goes into the style instead of a class; a token that has no class leaves the
  // marker without a background.
  const bgClass = isRaw ? '' : (semanticColorsAsBackgroundClasses[bgColor] ?? '');
  return (
    <View
      className={`${_classes.notification} ${bgClass}`.trim()}
      style={{
        width: diameter,
        height: diameter,
        top: isDot ? -2 : -4,
        [position === 'trailing' ? 'right' : 'left']: -2,
        ...(isRaw && { backgroundColor: bgColor }),
      }}
    >
      {!isDot && icon && <Icon name={icon} size={dimensions[size].icon} color={iconColor} decorative />}
    </View>
  );
};
