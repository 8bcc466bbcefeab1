/*
 * Holds the switch's rules as plain functions, free of hooks, so they can be tested without
 * drawing: where the knob stands, which icon it shows and which custom colours apply. The hook
 * uses the offset and the colours, the knob asks for its icon while drawing.
 */
import type { ViewStyle } from 'react-native';
import { iconMap, type ToggleStyleType } from './toggleStyles';
import type { ToggleColors, ToggleProps } from './types';

/** How far the knob stands from its resting place at the left. */
export function knobOffset(size: 'sm' | 'lg', isPending: boolean, selected: boolean): number {
  // Pending comes before `selected`: the knob waits near the middle either way.
  if (isPending) return size === 'lg' ? 11 : 8;
  if (!selected) return 0;
  // Follows from the widths in the styles: 56 less two borders of 1, a knob of 28 and a gap of 1
  // at each end leaves 24; the small one has 44 - 2 - 22 - 2 = 18. Change them together.
  return size === 'lg' ? 24 : 18;
}

type KnobIcon = { name: string; size?: string; [iconProp: string]: unknown };

/**
 * The caller's named icon wins in every state but disabled. Otherwise the type decides, and
 * primary and accent show their checkmark only while on.
 */
export function knobIcon(
  { icon, size }: Pick<ToggleProps, 'icon'> & { size: 'sm' | 'lg' },
  styleType: ToggleStyleType,
  selected: boolean,
): KnobIcon | undefined {
  if (icon?.name && styleType !== 'disabled') return { ...icon, name: icon.name };
  const name = iconMap[styleType];
  const onlyWhileOn = styleType === 'primary' || styleType === 'accent';
  if (!name || (onlyWhileOn && !selected)) return undefined;
  return { name, size: size === 'lg' ? 'sm' : 'xs' };
}

/**
 * Drops the colours that were not given, so the style holds no undefined entries.
 */
const given = (style: ViewStyle): ViewStyle =>
  Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined));

/** The caller's colours for the state at hand, resolved for the theme. */
export function customStyles(colors: ToggleColors | undefined, selected: boolean, resolve: (color: string) => string) {
  if (!colors) return {};
  const pick = (plain?: string, whenSelected?: string) => {
    const color = selected ? (whenSelected ?? plain) : plain;
    return color === undefined ? undefined : resolve(color);
  };
  // Passed on unresolved, unlike the other colours.
  const gradient = selected ? colors.trackGradientSelected : undefined;
  return {
    track: given({
      backgroundColor: gradient ? 'transparent' : pick(colors.trackColor, colors.trackColorSelected),
      borderColor: pick(colors.trackBorderColor, colors.trackBorderColorSelected),
    }),
    knob: given({
      backgroundColor: pick(colors.knobColor, colors.knobColorSelected),
      borderColor: pick(colors.knobBorderColor, colors.knobBorderColorSelected),
    }),
    iconColor: pick(colors.knobIconColor, colors.knobIconColorSelected),
    gradient,
  };
}

/** The margin around the track that makes up a full touch target. */
export const TOGGLE_HIT_SLOP = 10;
