import { AppState } from 'react-native';

import { createNetworkDetector } from './createNetworkDetector';

type ReconnectCause = 'foreground' | 'online';

/**
 * Calls back when the app returns to the foreground or the network returns or changes: the moments
 * at which a connection that has given up is worth another try. Returns a disposer.
 */
export function onChanceToReconnect(listener: (cause: ReconnectCause) => void): () => void {
  let isWanted = true;
  let stopNetwork: (() => void) | undefined;
  const activity = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener('foreground');
  });
  void createNetworkDetector().then((detector) => {
    if (isWanted) stopNetwork = detector.onOnline(() => listener('online'), { changesOnly: true });
  });
  return () => {
    isWanted = false;
    activity.remove();
    stopNetwork?.();
  };
}
