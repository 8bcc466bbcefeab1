/*
 * Draws one coloured segment. A colour token becomes a class name, while a raw colour goes into
 * the inline style, since no class exists for it. The caller's `style` comes last there and can
 * override that colour.
 */
import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isRawCSSColor } from '../../../theme/cssValues';
import { semanticBgColorClasses, semanticColorsAsBackgroundClasses } from '../../../theme/semanticClasses';
import { ProgressBarStyles } from './progressBarStyles';
import type { BarSize } from './types';

interface BarProps {
  size?: BarSize;
  /** Token or raw colour. */
  color?: string;
  colorType?: 'solid' | 'subtle';
  /** Which ends are round. */
  type?: 'leading' | 'trailing' | 'both' | 'none';
  style?: StyleProp<ViewStyle>;
  className?: string;
}

/**
 * The first table wins where both know the token. An unknown token gives an empty string, so the
 * segment gets no colour class instead of the text "undefined".
 */
const classOf = (token: string) => semanticColorsAsBackgroundClasses[token] ?? semanticBgColorClasses[token] ?? '';

/** One segment of colour. */
export const Bar = memo(function Bar({
  size = 'sm',
  color = '',
  colorType = 'solid',
  type = 'both',
  style,
  className = '',
}: BarProps) {
  const isRaw = isRawCSSColor(color);
  const classes = ProgressBarStyles({ size, barType: type, colorType });
  return (
    <View
      className={classes.bar({ className: `${isRaw ? '' : classOf(color)} ${className}`.trim() })}
      style={[isRaw && { backgroundColor: color }, style]}
    />
  );
});
