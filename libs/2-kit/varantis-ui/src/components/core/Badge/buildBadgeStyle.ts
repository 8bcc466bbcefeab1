/*
 * Builds the inline part of a badge's look. A token with a class of its own is left to that class,
 * so inline colours appear only for raw colours and tokens outside the class tables.
 */
import { type ViewStyle } from 'react-native';
import { isRawCSSColor } from '../../../theme/cssValues';
import { resolveRawColor } from '../../../theme/resolveRawColor';
import { semanticBorderColorClasses, semanticColorsAsBackgroundClasses } from '../../../theme/semanticClasses';
import type { BadgeProps } from './types';

/**
 * `elevation` serves Android and the shadow* keys iOS, beside the CSS-like `boxShadow`.
 */
const dropShadow: ViewStyle = {
  boxShadow: '0px 4px 4px 0px rgba(0, 0, 0, 0.25)',
  elevation: 4,
  shadowColor: '#000000',
  shadowOffset: { width: 0, height: 4 },
  shadowOpacity: 0.25,
  shadowRadius: 4,
};

/**
 * 'transparent' doubles as the sign that a token was not resolved; such a token becomes a CSS
 * variable.
 */
function customColor(token: string, theme: string): string {
  if (isRawCSSColor(token)) return token;
  const raw = resolveRawColor(`color-${token}`, 'transparent', theme as never);
  return raw === 'transparent' ? `var(--color-${token})` : raw;
}

type Input = Pick<BadgeProps, 'bgColor' | 'borderColor' | 'showDropShadow' | 'position'> & {
  style?: ViewStyle;
  isTier: boolean;
  theme: string;
};

/** What the badge's classes cannot say: the caller's own colours, the shadow and the place. */
export function buildBadgeStyle(input: Input): ViewStyle | undefined {
  const { style, bgColor, borderColor, isTier, theme, showDropShadow, position } = input;
  const result: ViewStyle = { ...style };

  // The keys are deleted from the copy, so the caller's style object stays as it was.
  if (isTier) {
    delete result.backgroundColor;
    delete result.borderColor;
  } else {
    if (bgColor && (isRawCSSColor(bgColor) || !(bgColor in semanticColorsAsBackgroundClasses))) {
      result.backgroundColor = customColor(bgColor, theme);
      if (!borderColor) result.borderColor = result.backgroundColor;
    }
    // The width is set even when a class supplies the colour, or that border would not show.
    if (borderColor) {
      result.borderWidth = 1;
      if (isRawCSSColor(borderColor) || !(borderColor in semanticBorderColorClasses)) {
        result.borderColor = customColor(borderColor, theme);
      }
    }
  }

  if (showDropShadow) Object.assign(result, dropShadow);
  // Compares with undefined, so an edge of 0 is kept.
  for (const edge of ['top', 'left', 'right', 'bottom'] as const) {
    if (position?.[edge] !== undefined) result[edge] = position[edge];
  }
  return Object.keys(result).length > 0 ? result : undefined;
}
