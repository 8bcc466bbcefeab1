/*
 * Draws a layer that fills its parent and passes presses to onPress, if there is one. It stays out
 * of the tab order, and a given color replaces the one from its class.
 */
import { Pressable } from '../Pressable/Pressable';
import { drawerStyles } from './drawerStyles';

interface DrawerBackdropProps {
  visible?: boolean;
  color?: string;
  onPress?: () => void;
}

export function DrawerBackdrop({ visible = true, color, onPress }: DrawerBackdropProps) {
  if (!visible) return null;
  return (
    <Pressable
      className={drawerStyles().backdrop()}
      style={color ? { backgroundColor: color } : undefined}
      accessibilityRole="button"
      accessibilityLabel="Close drawer"
      focusable={false}
      tabIndex={-1}
      onPress={onPress}
    />
  );
}
