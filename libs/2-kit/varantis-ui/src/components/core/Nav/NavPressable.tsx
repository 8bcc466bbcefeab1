import type { ReactNode } from 'react';
import { Platform, View, type Role, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { cx } from '../../../styling/cx';
import { Pressable } from '../Pressable/Pressable';
import { pressOnSpace } from '../Pressable/pressOnKey';
import type { NavItemProps } from './types';

interface NavPressableProps extends Pick<NavItemProps, 'id' | 'pressMode' | 'disabled' | 'selected'> {
  role?: Role;
  testID?: string;
  accessibilityLabel?: string;
  className?: string;
  style?: StyleProp<ViewStyle>;
  hitSlop?: { top: number; bottom: number };
  onPress: () => void;
  children: ReactNode;
}

function TapArea({ onPress, disabled, pressMode: _mode, selected: _selected, children, ...rest }: NavPressableProps) {
  const tap = Gesture.Tap()
    .enabled(!disabled)
    .onEnd(() => {
      'worklet';
      scheduleOnRN(onPress);
    });
  return (
    <GestureDetector gesture={tap}>
      {/* A screen reader's double tap is no touch and never reaches the gesture. */}
      <View
        accessible
        collapsable={false}
        onAccessibilityTap={onPress}
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={onPress}
        {...rest}
      >
        {children}
      </View>
    </GestureDetector>
  );
}

// Browsers know Enter for every role, and Space for buttons only.
const keys = Platform.OS === 'web' ? { onKeyDown: pressOnSpace } : {};

export function NavPressable(props: NavPressableProps) {
  const { pressMode, selected = false, disabled = false, children, ...rest } = props;
  const state = {
    accessibilityState: { selected, disabled },
    'aria-current': selected ? ('page' as const) : undefined,
  };
  // Inside a pager that listens for gestures, plain presses come late or not at all.
  if (pressMode === 'gesture' && Platform.OS !== 'web') {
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
