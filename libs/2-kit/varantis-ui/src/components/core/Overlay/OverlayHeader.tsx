/*
 * Shows the caller's header with the overlay's classes and identifiers, or nothing at all when
 * there is none.
 */
import { View } from 'react-native';
import { useOverlayContext } from './OverlayContext';

export function OverlayHeader() {
  const { content, _classes, _computedIds } = useOverlayContext();
  if (!content.header) return null;
  return (
    <View className={_classes.header} {..._computedIds.headerId}>
      {content.header}
    </View>
  );
}
