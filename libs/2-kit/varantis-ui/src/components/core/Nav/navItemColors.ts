/*
 * Works out the colours of an item from its theme record and its state, then lays them over a base
 * style. `getNavItemColors` picks the values, and `getNavItemContainerStyle` decides which of them
 * apply for the variant, the type and a coloured surface. Gradients are kept out of the plain
 * style, which can hold only solid colours, and are reported through flags and colour lists
 * instead.
 */
import type { ViewStyle } from 'react-native';
import { isGradient } from '../../../theme/gradient';
import type { NavThemeRecord } from './navThemeRecord';
import type { ItemBorderColor } from './types';

interface ItemState {
  selected: boolean;
  disabled: boolean;
}

interface NavItemColors {
  background?: string;
  text?: string;
  border?: string;
  hasBorderGradient: boolean;
  borderGradientColors?: string[];
  isTextGradient: boolean;
}

export function getNavItemColors(record: NavThemeRecord | undefined, { selected, disabled }: ItemState): NavItemColors {
  const { vars, gradients = {} } = record ?? {};
  if (!vars) return { hasBorderGradient: false, isTextGradient: false };
  // Disabled goes before selected: an item that is both reads "--nav-bg-disabled", then
  // "--nav-bg", and never "--nav-bg-selected".
  const suffix = disabled ? '-disabled' : selected ? '-selected' : '';
  const read = (name: string): string | undefined => vars[`${name}${suffix}`] ?? vars[name];
  const hasBorderGradient = Boolean(selected ? gradients.hasSelectedBorderGradient : gradients.hasBorderGradient);
  // A selected item without gradient colours of its own takes the plain ones.
  const gradientColors = (selected && gradients.selectedBorderGradientColors) || gradients.borderGradientColors;
  const text = read('--nav-fg');
  return {
    background: read('--nav-bg'),
    text,
    border: read('--nav-border'),
    hasBorderGradient,
    borderGradientColors: hasBorderGradient ? gradientColors : undefined,
    isTextGradient: isGradient(text),
  };
}

interface ContainerInput extends ItemState {
  baseStyle: ViewStyle;
  colors: NavItemColors;
  variant: string;
  type: string;
  radius: number;
  hasForceReadability: boolean;
  /** The colour that stands out on the surface that `forceReadability` names. */
  readableColor?: string;
  itemBorderColor?: ItemBorderColor;
  forceRounded?: boolean;
  resolveColor: (name: string) => string;
}

/** The item's box. Later steps win over earlier ones. */
export function getNavItemContainerStyle(input: ContainerInput): ViewStyle {
  const { colors, variant, type, radius, selected, disabled, hasForceReadability, itemBorderColor } = input;
  // A copy, so that the steps below do not change the caller's base style.
  const style: ViewStyle = { ...input.baseStyle };
  const isPill = variant === 'pill';
  // On a coloured surface the theme's own colours may vanish.
  if (isPill && selected && hasForceReadability) return { ...style, backgroundColor: 'rgba(255,255,255,0.30)' };

  const isThemed = type !== 'ghost' && !hasForceReadability;
  // A disabled item draws no gradient border, so it gets the solid border colour back in the step
  // below.
  const drawsGradient = colors.hasBorderGradient && !disabled;
  if (isThemed) {
    if (colors.background && !isGradient(colors.background)) style.backgroundColor = colors.background;
    if (colors.border && !isGradient(colors.border) && !drawsGradient) style.borderColor = colors.border;
    if (isPill) style.borderRadius = radius;
  }
  // All labels share the readable colour, so the underline alone tells the selected tab.
  if (!isPill && selected && input.readableColor) style.borderColor = input.readableColor;
  // A plain string colours both states; a record may name just one and leave the other to the
  // earlier steps.
  const ownBorder =
    typeof itemBorderColor === 'string' ? itemBorderColor : itemBorderColor?.[selected ? 'selected' : 'unselected'];
  if (ownBorder) style.borderColor = input.resolveColor(ownBorder);
  if (input.forceRounded && isPill) style.borderRadius = radius;
  // An unselected minimal pill has no border unless the item names a border colour. This has to
  // come after the theme's background is set, because it replaces it with transparent.
  if (isPill && type === 'minimal' && !selected && !ownBorder) {
    style.borderWidth = 0;
    if (isThemed) style.backgroundColor = 'transparent';
  }
  return style;
}
