// oxlint-disable-next-line controls/no-raw-modal -- every other window is built on this one
import { Modal, Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { FullWindowOverlay } from 'react-native-screens';
import { ToastHost } from '../Toast';
import { LayerZIndex, useMayPresent, useZIndex } from './layerOrder';
import type { LayerProps } from './types';

/** Draws its children above every screen, bars included, and keeps the React context of its place. */
export function Layer({ onRequestClose, zIndex: wanted, children }: LayerProps) {
  const zIndex = useZIndex(wanted);
  if (!useMayPresent(zIndex)) return null;
  // Each layer is a window of its own, where gestures are not heard without a root of their own.
  const content = (
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      <LayerZIndex value={zIndex}>{children}</LayerZIndex>
      {/* The app's own window lies below this one. */}
      <ToastHost />
    </GestureHandlerRootView>
  );
  // iOS presents one native modal at a time: a notice above an open sheet would never appear.
  if (Platform.OS === 'ios') return <FullWindowOverlay>{content}</FullWindowOverlay>;
  return (
    <Modal
      visible
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onRequestClose}
    >
      {content}
    </Modal>
  );
}
