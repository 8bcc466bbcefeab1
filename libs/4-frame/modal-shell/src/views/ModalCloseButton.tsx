/*
 * Draws the round close control and shields its press against double taps on the web. On a phone
 * both checks do nothing and the press goes straight through.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { ignoreSecondTap, isSecondTap } from '../shell/ignoreSecondTap';

interface ModalCloseButtonProps {
  onPress: () => void;
  accessibilityLabel?: string;
  testID?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ModalCloseButton({
  onPress,
  accessibilityLabel = 'Close',
  testID,
  disabled,
  style,
}: ModalCloseButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      disabled={disabled}
      onPress={() => {
        // Must come first: the tap that ends a double tap would otherwise close the page it has
        // just opened.
        if (isSecondTap()) return;
        // Called before `onPress`, while the browser's current event is still this press, whose
        // position it needs.
        ignoreSecondTap();
        onPress();
      }}
      className="min-h-[44px] min-w-[44px] items-center justify-center"
      style={style}
    >
      <View className="h-8 w-8 items-center justify-center rounded-full border border-fg-moderate bg-bg-default">
        <Icon name="icon_ui_x" size="sm" color="fg-moderate" />
      </View>
    </Pressable>
  );
}
