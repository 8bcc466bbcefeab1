/*
 * Draws the small mark in an avatar's corner. Its box is computed from the avatar's size, while
 * shape, border and stacking come from AvatarStyles, and the background comes from a class where
 * the token has one, else from an inline colour.
 */
import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { isRawCSSColor } from '../../../theme/cssValues';
import { semanticBgColorClasses } from '../../../theme/semanticClasses';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { type SizeStyle, sizeStyles, type SizeToken } from '../Image/sizes';
import { avatarPixels } from './avatarPixels';
import { AvatarStyles } from './AvatarStyles';

interface AvatarSlotProps {
  children?: ReactNode;
  align?: 'left' | 'right';
  /**
   * The size of the avatar, not of the mark; `size` wins over it when both are given.
   */
  sizeMap?: SizeStyle['sizeMap'];
  showBorder?: boolean;
  shape?: 'circle' | 'square';
  bg?: string;
  size?: SizeToken;
  forceEdgeAlignment?: boolean;
}

/**
 * Side of the mark when a third of the avatar comes to 0 or its size is not a number.
 */
const SMALLEST = 12;
const TRANSPARENT = ['transparent', 'neutrals-transparent'];

/**
 * Rounds down to whole pixels, so 10 / 3 gives 3; anything but a number, such as '100%', gives 0.
 */
export const calcDivideBy = (value: unknown, divisor = 1): number =>
  typeof value === 'number' ? Math.floor(value / divisor) : 0;

/** Box and place of the corner mark: a third of the avatar, flush in the corner when edge-aligned. */
export const getSlotBox = (
  sizeMap: SizeStyle['sizeMap'] | undefined,
  align: 'left' | 'right',
  isEdgeAligned: boolean,
): ViewStyle => {
  const width = calcDivideBy(sizeMap?.width, 3) || SMALLEST;
  const height = calcDivideBy(sizeMap?.height, 3) || SMALLEST;
  const inset = (side: number) => (isEdgeAligned ? 0 : calcDivideBy(side, 3));
  return {
    width,
    height,
    bottom: inset(height),
    ...(align === 'left' ? { left: inset(width) } : { right: inset(height) }),
  };
};

export const AvatarSlot = (props: AvatarSlotProps) => {
  const {
    children,
    align = 'right',
    showBorder = true,
    shape = 'circle',
    bg = 'bg-default',
    size,
    forceEdgeAlignment = false,
  } = props;
  const resolveColor = useResolveRawColor();
  // A bordered circle sits flush in the corner; other marks are inset unless the caller forces the
  // edge.
  const isEdgeAligned = (showBorder && shape === 'circle') || forceEdgeAlignment;
  const sizeMap = size ? sizeStyles(size, avatarPixels).sizeMap : props.sizeMap;

  const bgClass = semanticBgColorClasses[bg] ?? '';
  // Both names are painted as plain 'transparent', without a theme lookup.
  const isTransparent = TRANSPARENT.includes(bg);
  // A token without a class has a value all the same; the phone can't read it from a variable.
  const backgroundColor = isTransparent
    ? 'transparent'
    : bgClass
      ? undefined
      : isRawCSSColor(bg) && !bg.includes('var(')
        ? bg
        : resolveColor(bg);

  return (
    <View
      className={`${AvatarStyles({ slotShape: shape, slotShowBorder: showBorder, slotAlign: align }).slot()} ${bgClass}`.trim()}
      style={[getSlotBox(sizeMap, align, isEdgeAligned), backgroundColor !== undefined && { backgroundColor }]}
    >
      {children}
    </View>
  );
};
