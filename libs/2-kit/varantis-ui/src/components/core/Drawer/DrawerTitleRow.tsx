/*
 * Lays out the drawer's title on one line, cut off when too long, with an optional close button
 * beside it.
 */
import { View } from 'react-native';
import { Button } from '../Button/Button';
import { Heading } from '../Typography/Typography';

interface DrawerTitleRowProps {
  title?: string;
  showClose?: boolean;
  onClose: () => void;
}

export function DrawerTitleRow({ title, showClose, onClose }: DrawerTitleRowProps) {
  // An empty title counts as none. With the button alone the row still stands, and the empty
  // flexible box keeps the button at the far end.
  if (!title && !showClose) return null;
  return (
    <View className="min-h-11 w-full flex-row items-center px-md">
      <View className="flex-1">
        {title ? (
          <Heading size="lg-bold" accessibilityRole="header" numberOfLines={1}>
            {title}
          </Heading>
        ) : null}
      </View>
      {showClose ? (
        <View className="justify-center">
          <Button
            type="tertiary"
            size="xs"
            leftIcon="icon_ui_x"
            hitSlop={12}
            accessibilityLabel="Close"
            onPress={onClose}
          />
        </View>
      ) : null}
    </View>
  );
}
