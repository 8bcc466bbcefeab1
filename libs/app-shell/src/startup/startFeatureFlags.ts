import { featureFlagsApiUrl } from '@varantis/core-buildtime-config';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { initializeFeatureFlags } from '@varantis/feature-flags';
import { jurisdictionReady } from './jurisdictionReady';

/** The flags depend on the jurisdiction, so they wait for it, whether it came back or not. */
export function startFeatureFlags(): void {
  const start = () => {
    initializeFeatureFlags({
      jurisdictionCode: jurisdiction$.jurisdictionCode.peek() ?? null,
      apiBaseUrl: featureFlagsApiUrl,
    });
  };
  void jurisdictionReady.then(start, start);
}
