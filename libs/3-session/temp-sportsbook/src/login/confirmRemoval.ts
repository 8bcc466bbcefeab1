/*
 * Asks through the native alert; onRemove runs from the Remove button alone, and Cancel has no
 * handler.
 */
import { Alert } from 'react-native';

export function confirmRemoval(title: string, message: string, onRemove: () => void): void {
  Alert.alert(title, message, [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Remove', style: 'destructive', onPress: onRemove },
  ]);
}
