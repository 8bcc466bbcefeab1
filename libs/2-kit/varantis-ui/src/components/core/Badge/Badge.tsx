/*
 * Draws the badge from what useBadge has worked out: a container with an optional gradient, then
 * the icon or dots, then the words. The words are either the fixed ones of a loyalty variant or
 * the caller's text, never both. This component decides no class or colour itself, so changes to
 * those belong in the hook and its helpers.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Body } from '../Typography/Typography';
import { BadgeLeading } from './BadgeLeading';
import { BadgeVariantContent } from './BadgeVariantContent';
import type { BadgeGradient, BadgeProps } from './types';
import { useBadge } from './useBadge';

/**
 * End points in the unit square; the start is the top left corner for each.
 */
const gradientEnds = {
  horizontal: { x: 1, y: 0 },
  vertical: { x: 0, y: 1 },
  diagonal: { x: 1, y: 1 },
};

function GradientFill({ colors, direction = 'horizontal' }: BadgeGradient) {
  // The gradient takes at least two colours, so a single one is doubled and an empty list becomes
  // transparent twice.
  const [first = 'transparent', second = first, ...others] = colors;
  return (
    <LinearGradient
      colors={[first, second, ...others]}
      start={{ x: 0, y: 0 }}
      end={gradientEnds[direction]}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** The small pill or tag that marks the state of what it stands beside. */
export function Badge(props: BadgeProps) {
  // What is named here stays off the `View`; `rest` carries only the remaining props.
  const {
    _variant,
    _text,
    _hasText,
    _classes,
    _containerClasses,
    _textColor,
    _iconColor,
    _parts,
    _style,
    gradient,
    type,
    loading,
    icon,
    size,
    ...rest
  } = useBadge(props)._props;
  // The gradient is the first child, so that icon and text are drawn over it.
  return (
    <View {...rest} className={_containerClasses} style={_style}>
      {gradient && <GradientFill {...gradient} />}
      <BadgeLeading
        loading={loading}
        type={type}
        icon={icon}
        _parts={_parts}
        _iconColor={_iconColor}
        _classes={_classes}
      />
      {_variant && <BadgeVariantContent variant={_variant} bodySize={_parts.body} />}
      {!_variant && _hasText && (
        <Body size={_parts.body} color={_textColor} className={_classes.text()} numberOfLines={1}>
          {_text}
        </Body>
      )}
    </View>
  );
}
