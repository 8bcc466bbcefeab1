import { useScreenTracking } from '@varantis/core-analytics';

/** Reports each page that the player sees. */
export function StandaloneScreenTracking(): null {
  useScreenTracking();
  return null;
}
