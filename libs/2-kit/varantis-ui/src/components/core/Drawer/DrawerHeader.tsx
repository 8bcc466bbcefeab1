/*
 * Wraps its children in the header's styles, with a divider unless showDivider is false, and draws
 * nothing without children.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { drawerStyles } from './drawerStyles';

export function DrawerHeader({ children, showDivider = true }: { children?: ReactNode; showDivider?: boolean }) {
  if (!children) return null;
  return <View className={drawerStyles({ headerDivider: showDivider }).header()}>{children}</View>;
}
