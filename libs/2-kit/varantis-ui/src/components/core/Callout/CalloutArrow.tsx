/*
 * Draws the small triangle at a callout's edge. The position picks a fixed set of classes, and the
 * offsets move it from there by margins.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { CalloutArrowPosition } from './types';

/**
 * The triangle is an empty view made of borders: two transparent ones at the sides and a coloured
 * one between them, opposite the tip. For "top" the coloured bottom border points up, 16 wide and
 * 8 high, and -top-2 lifts it by those same 8. The corner positions sit 16 in from the side
 * instead of being centred.
 */
const positions: Record<CalloutArrowPosition, string> = {
  top: 'absolute -top-2 left-1/2 -translate-x-1/2 border-l-8 border-r-8 border-b-8 border-l-transparent border-r-transparent border-b-status-informational',
  bottom:
    'absolute -bottom-2 left-1/2 -translate-x-1/2 border-l-8 border-r-8 border-t-8 border-l-transparent border-r-transparent border-t-status-informational',
  left: 'absolute top-1/2 -left-2 -translate-y-1/2 border-t-8 border-b-8 border-r-8 border-t-transparent border-b-transparent border-r-status-informational',
  right:
    'absolute top-1/2 -right-2 -translate-y-1/2 border-t-8 border-b-8 border-l-8 border-t-transparent border-b-transparent border-l-status-informational',
  'top-left':
    'absolute -top-2 left-4 border-l-8 border-r-8 border-b-8 border-l-transparent border-r-transparent border-b-status-informational',
  'top-right':
    'absolute -top-2 right-4 border-l-8 border-r-8 border-b-8 border-l-transparent border-r-transparent border-b-status-informational',
  'bottom-left':
    'absolute -bottom-2 left-4 border-l-8 border-r-8 border-t-8 border-l-transparent border-r-transparent border-t-status-informational',
  'bottom-right':
    'absolute -bottom-2 right-4 border-l-8 border-r-8 border-t-8 border-l-transparent border-r-transparent border-t-status-informational',
};

interface CalloutArrowProps {
  position?: CalloutArrowPosition;
  xOffset?: number;
  yOffset?: number;
}

export const CalloutArrow = memo(function CalloutArrow({
  position = 'top',
  xOffset = 0,
  yOffset = 0,
}: CalloutArrowProps) {
  // Margins leave the centring of the classes alone, which a transform of its own would replace.
  const moved = xOffset !== 0 || yOffset !== 0;
  // With both offsets at 0 the style is false, which React Native ignores. A "top-left" arrow with
  // an xOffset of 10 stands 26 from the left edge: 16 from left-4 and 10 from the margin.
  return <View className={positions[position]} style={moved && { marginLeft: xOffset, marginTop: yOffset }} />;
});
