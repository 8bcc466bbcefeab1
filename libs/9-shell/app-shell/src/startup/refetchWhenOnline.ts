import { onChanceToReconnect } from '@varantis/core-data-stream';
import { queryClient } from '@varantis/sportsbook-shared';
import { Platform } from 'react-native';

/** What could not be fetched in a gap of the network is asked for again. A browser tells the cache by itself. */
export function refetchWhenOnline(): void {
  if (Platform.OS === 'web') return;
  onChanceToReconnect((cause) => {
    if (cause === 'online') queryClient.getQueryCache().onOnline();
  });
}
