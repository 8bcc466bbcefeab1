import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import type { NavPressableProps } from './NavPressable';

/** Inside a pager that listens for gestures, plain presses come late or not at all. */
export function TapArea({
  onPress,
  disabled,
  pressMode: _mode,
  selected: _selected,
  children,
  ...rest
}: NavPressableProps) {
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
