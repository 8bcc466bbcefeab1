import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';

export function ItemSlot({ slot, className }: { slot?: ReactNode; className: string }) {
  if (!slot) return null;
  return <View className={cx('items-center', className)}>{slot}</View>;
}
