/*
 * Wraps a slot's content in a centring view, or draws nothing, so an empty slot leaves no gap.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';

interface ItemSlotProps {
  slot?: ReactNode;
  className?: string;
  textColor?: string;
}

export function ItemSlot({ slot, className = '', textColor = '' }: ItemSlotProps) {
  if (!slot) return null;
  return <View className={cx(textColor, 'items-center', className)}>{slot}</View>;
}
