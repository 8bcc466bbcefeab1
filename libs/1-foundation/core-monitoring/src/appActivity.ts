import { AppState } from 'react-native';

/** Timers stand still or crawl in the background: whatever is measured there is wrong. */
export const isInBackground = (): boolean => AppState.currentState === 'background';

export function onActivityChange(listener: (active: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state === 'active'));
  return () => subscription.remove();
}
