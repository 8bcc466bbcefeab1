/*
 * Shared styles for images: a bitmap fills its container, an SVG is centred.
 */
import { StyleSheet } from 'react-native';

export const imageNativeStyles = StyleSheet.create({
  externalBitmap: { width: '100%', height: '100%' },
  svgWrapper: { alignItems: 'center', justifyContent: 'center' },
});
