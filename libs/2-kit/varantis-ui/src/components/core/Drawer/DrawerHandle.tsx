/*
 * Draws the drawer's grip: a small bar under an invisible button that fills the handle and reaches
 * 12 points beyond it above and below. A press asks for the next stop in the cycle; on the web,
 * arrow keys ask for a neighbouring one.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { Pressable } from '../Pressable/Pressable';
import { drawerStyles } from './drawerStyles';

interface DrawerHandleProps {
  onCycle?: () => void;
  /** Arrow keys: one stop up (1) or down (-1). */
  onNavigate?: (step: 1 | -1) => void;
}

const STEPS: Record<string, 1 | -1> = { ArrowUp: 1, ArrowDown: -1 };

export function DrawerHandle({ onCycle, onNavigate }: DrawerHandleProps) {
  const styles = drawerStyles();
  const keys = {
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      const step = STEPS[event.key];
      // Other keys leave before preventDefault, so Tab and Enter keep their usual effect.
      if (!step) return;
      event.preventDefault();
      onNavigate?.(step);
    },
  };
  return (
    <View className={styles.handle()}>
      <View className={styles.handleBar()} />
      <Pressable
        style={StyleSheet.absoluteFill}
        hitSlop={{ top: 12, bottom: 12 }}
        accessibilityRole="button"
        accessibilityLabel="Drawer handle, use arrow keys to resize"
        onPress={onCycle}
        {...(Platform.OS === 'web' ? keys : {})}
      />
    </View>
  );
}
