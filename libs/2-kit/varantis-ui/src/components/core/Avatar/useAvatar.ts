import type { ImageSource } from 'expo-image';
import type { ReactNode } from 'react';
import type { StyleProp, ViewProps, ViewStyle } from 'react-native';
import { isRawCSSColor } from '../../../theme/cssValues';
import { resolveRawColor } from '../../../theme/resolveRawColor';
import { themeInMode, type ThemeMode } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';
import { type SizeToken, sizeStyles } from '../Image/sizes';
import { avatarPixels } from './avatarPixels';
import { AvatarStyles } from './AvatarStyles';

export interface AvatarProps extends Omit<ViewProps, 'children'> {
  size?: SizeToken | number;
  type?: 'circle' | 'portrait';
  /** A picture address or source. */
  src?: string | ImageSource | number | null;
  altText?: string;
  /** An element in the picture's place: an icon, a team's logo, initials. */
  icon?: ReactNode;
  /** Behind the picture, filling the avatar. */
  bgElement?: ReactNode;
  /** "neutral", "team" (nothing), a colour token or a raw colour. */
  bgColor?: string;
  border?: 1 | 2 | 4 | 'none';
  borderColor?: string;
  showBorder?: boolean;
  /** Draws the token colours of the other mode, for a surface that has one of its own. */
  mode?: ThemeMode;
  /** The corner mark: an AvatarSlot. */
  slot?: ReactNode;
  children?: ReactNode;
  /** Makes the avatar a button; give it an accessibility label. */
  onPress?: () => void;
  className?: string;
  style?: StyleProp<ViewStyle>;
}

export const useAvatar = (props: AvatarProps) => {
  const { size = '2xl', type, bgColor = 'neutral', border, borderColor, showBorder, src, icon, bgElement } = props;
  const theme = themeInMode(useVUITheme().theme, props.mode);
  const resolveColor = (name: string, fallback?: string) => resolveRawColor(name, fallback, theme);
  const isNamed = typeof size === 'string' && size in avatarPixels;
  const { sizeMap, style } = sizeStyles(size, avatarPixels);
  const isKnownBg = bgColor === 'neutral' || bgColor === 'team';

  const colorStyle: ViewStyle = {
    ...(!isKnownBg && { backgroundColor: isRawCSSColor(bgColor) ? bgColor : resolveColor(bgColor) }),
    ...(borderColor && showBorder !== false && { borderColor: resolveColor(borderColor, borderColor) }),
  };

  return {
    _props: {
      ...props,
      src,
      _classes: AvatarStyles({
        size: isNamed ? (size as SizeToken) : undefined,
        type,
        bgColor: isKnownBg ? (bgColor as 'neutral' | 'team') : 'team',
        border,
        showBorder,
      }),
      _sizeMap: sizeMap,
      _sizeStyle: style,
      _colorStyle: colorStyle,
      _resolvedImage: icon,
      bgElement,
      _hasBgElement: bgElement !== undefined && bgElement !== null && bgElement !== false,
    },
  };
};

export type AvatarBundle = ReturnType<typeof useAvatar>;
