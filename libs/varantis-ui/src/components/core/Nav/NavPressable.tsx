/*
 * Gives a navigation item its press target in one of two ways: the kit's Pressable, or a tap
 * gesture where the caller asks for it outside the browser. NavPressable works out the
 * accessibility state once and hands it to either, so the choice lies in how a press arrives.
 */
import type { ReactNode } from 'react';
import { Platform, View, type Role, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { Pressable } from '../Pressable/Pressable';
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

/**
 * `pressMode` and `selected` are taken out only to keep them from reaching the View with the rest.
 */
function TapArea({ onPress, disabled, pressMode: _mode, selected: _selected, children, ...rest }: NavPressableProps) {
  const tap = Gesture.Tap()
    .enabled(!disabled)
    .onEnd(() => {
      'worklet';
      // The gesture's callback is a worklet on the UI thread, while onPress belongs to the
      // JavaScript thread and has to be scheduled there.
      scheduleOnRN(onPress);
    });
  // `collapsable={false}` keeps Android from flattening the view away, which would leave the
  // gesture nothing to attach to.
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
  // The browser comes here too, even when the mode is 'gesture'.
  return (
    <Pressable {...rest} {...state} disabled={disabled}>
      {children}
    </Pressable>
  );
}
