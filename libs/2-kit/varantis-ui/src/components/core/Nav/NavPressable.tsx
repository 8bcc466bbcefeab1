/*
 * Wraps an item's content in whichever press handler suits its surroundings, with the same
 * accessibility state on both paths. In gesture mode the press goes through TapArea; otherwise it
 * goes through Pressable, which on the web also reacts to Space.
 */
import type { ReactNode } from 'react';
import { Platform, type Role, type StyleProp, type ViewStyle } from 'react-native';
import { cx } from '../../../styling/cx';
import { Pressable } from '../Pressable/Pressable';
import { pressOnSpace } from '../Pressable/pressOnKey';
import { TapArea } from './TapArea';
import type { NavItemProps } from './types';

export interface NavPressableProps extends Pick<NavItemProps, 'id' | 'pressMode' | 'disabled' | 'selected'> {
  role?: Role;
  testID?: string;
  accessibilityLabel?: string;
  className?: string;
  style?: StyleProp<ViewStyle>;
  hitSlop?: { top: number; bottom: number };
  onPress: () => void;
  children: ReactNode;
}

// Browsers know Enter for every role, and Space for buttons only.
const keys = Platform.OS === 'web' ? { onKeyDown: pressOnSpace } : {};

export function NavPressable(props: NavPressableProps) {
  // `pressMode` and the two flags are taken out of `rest`, so the flags arrive with their defaults
  // applied and `pressMode` does not reach the inner component.
  const { pressMode, selected = false, disabled = false, children, ...rest } = props;
  const state = {
    accessibilityState: { selected, disabled },
    'aria-current': selected ? ('page' as const) : undefined,
  };
  // If TapArea has no value, gesture mode falls through to the plain Pressable, so the item can
  // still be pressed.
  if (pressMode === 'gesture' && TapArea) {
    return (
      <TapArea {...rest} {...state} disabled={disabled}>
        {children}
      </TapArea>
    );
  }
  return (
    // A scrolling bar would cut off a focus ring around the item.
    <Pressable {...rest} {...state} {...keys} className={cx('vui-focus-inset', rest.className)} disabled={disabled}>
      {children}
    </Pressable>
  );
}
