import { featureFlagsApiUrl } from '@varantis/core-buildtime-config';
import { onChanceToReconnect } from '@varantis/core-data-stream';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { initializeFeatureFlags, refreshFeatureFlags } from '@varantis/feature-flags';
import { jurisdictionReady } from './jurisdictionReady';

/** The flags depend on the jurisdiction, so they wait for it, whether it came back or not. */
export function startFeatureFlags(): void {
  const start = () => {
    initializeFeatureFlags({
      jurisdictionCode: jurisdiction$.jurisdictionCode.peek() ?? null,
      apiBaseUrl: featureFlagsApiUrl,
    });
    // The flags follow the foreground by themselves, but their library stands below the network detector.
    onChanceToReconnect((cause) => {
      if (cause === 'online') refreshFeatureFlags();
    });
  };
  void jurisdictionReady.then(start, start);
}
