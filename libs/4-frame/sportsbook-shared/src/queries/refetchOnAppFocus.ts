import { focusManager } from '@tanstack/react-query';
import { AppState, Platform } from 'react-native';

/** A browser tells the cache itself when its window is back; a phone's return from the background is said here. */
export function refetchOnAppFocus(): void {
  if (Platform.OS === 'web') return;
  focusManager.setEventListener((setFocused) => {
    const subscription = AppState.addEventListener('change', (state) => setFocused(state === 'active'));
    return () => subscription.remove();
  });
}
