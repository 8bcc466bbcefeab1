import { AppState, type AppStateStatus } from 'react-native';

const isForeground = (state: AppStateStatus) => state !== 'background' && state !== 'inactive';

/** Tells how things stand at once, and again at each change. Returns how to stop listening. */
export function subscribeToAppForeground(onChange: (isInForeground: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => onChange(isForeground(state)));
  onChange(isForeground(AppState.currentState));
  return () => subscription.remove();
}
