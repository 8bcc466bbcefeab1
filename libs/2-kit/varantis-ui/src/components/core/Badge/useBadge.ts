/*
 * Turns the caller's props into all that Badge draws. The loyalty variant is settled first,
 * because it decides the classes, the default shape and whether the caller's colours and gradient
 * count. Names with an underscore are derived values; the other props pass through to the
 * container.
 */
import { StyleSheet } from 'react-native';
import { semanticBorderColorClasses, semanticColorsAsBackgroundClasses } from '../../../theme/semanticClasses';
import { useVUITheme } from '../../../theme/useVUITheme';
import { badgeParts, BadgeStyles, badgeTextColors } from './badgeStyles';
import { buildBadgeStyle } from './buildBadgeStyle';
import { formatNumber } from './formatNumber';
import { formatText } from './formatText';
import type { BadgeProps, BadgeType, BadgeVariant } from './types';

/**
 * An explicit variant wins over type and tier. Type "rewards" with tier "gold" gives
 * "rewards-gold"; a tier without that type has no effect.
 */
function tierVariant({ variant, type, tier }: BadgeProps): BadgeVariant | undefined {
  if (variant) return variant;
  if (type !== 'rewards') return undefined;
  return tier ? `rewards-${tier}` : 'rewards';
}

const classOf = (table: Record<string, string>, color?: string) => (color ? table[color] : undefined);

export function useBadge(props: BadgeProps) {
  const { theme } = useVUITheme();
  const {
    text,
    max = Infinity,
    compact,
    textFormat,
    type = 'strong',
    tier,
    variant,
    status = 'default',
    shape,
    size = 'sm',
    loading = false,
    icon,
    iconColor,
    bgColor,
    fgColor,
    borderColor,
    gradient,
    showDropShadow,
    position,
    className,
    style,
    ...rest
  } = props;
  const _variant = tierVariant({ variant, type, tier });
  // The text colour table has no row for "rewards", so that type borrows the strong one.
  const plainType: BadgeType = type === 'rewards' ? 'strong' : type;
  // A count of 0 becomes '0' and is shown; only missing or empty text gives no label.
  const label = typeof text === 'number' ? String(formatNumber(text, max, compact)) : (text ?? '');
  const _text = formatText(label, textFormat);
  // A variant brings its own words, so the icon needs its margin even when `text` is empty.
  const _hasText = _text !== '' || _variant !== undefined;
  const _classes = BadgeStyles({
    type: _variant ? 'rewards' : plainType,
    status,
    shape: shape ?? (_variant ? 'square' : 'round'),
    size,
    variant: _variant,
    hasText: _hasText,
  });
  const _textColor = fgColor ?? badgeTextColors[plainType][status];
  // A raw colour finds no class here and is left to buildBadgeStyle. The caller's `className`
  // comes last, so it can override these.
  const customClasses = _variant
    ? []
    : [classOf(semanticColorsAsBackgroundClasses, bgColor), classOf(semanticBorderColorClasses, borderColor)];
  return {
    _props: {
      ...rest,
      size,
      type: plainType,
      loading,
      icon,
      gradient: _variant ? undefined : gradient,
      _variant,
      _text,
      _hasText,
      _classes,
      _containerClasses: _classes.container({ className: [...customClasses, className].filter(Boolean).join(' ') }),
      _textColor,
      _iconColor: iconColor ?? _textColor,
      _parts: badgeParts[size],
      _style: buildBadgeStyle({
        style: StyleSheet.flatten(style),
        bgColor,
        borderColor,
        isTier: _variant !== undefined,
        theme,
        showDropShadow,
        position,
      }),
    },
  };
}
