/*
 * Shows the disclaimer from the overlay's context, or nothing without one.
 */
import { View } from 'react-native';
import { useOverlayContext } from './OverlayContext';

export function OverlayDisclaimer() {
  const { content } = useOverlayContext();
  return content.disclaimer ? <View>{content.disclaimer}</View> : null;
}
