import { Pressable } from '../Pressable/Pressable';
import { drawerStyles } from './drawerStyles';

export function DrawerBackdrop({ onPress }: { onPress?: () => void }) {
  return (
    <Pressable
      className={drawerStyles().backdrop()}
      accessibilityRole="button"
      accessibilityLabel="Close drawer"
      focusable={false}
      tabIndex={-1}
      onPress={onPress}
    />
  );
}
