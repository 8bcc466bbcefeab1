/*
 * Probes a configured URL to tell whether the internet can be reached.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { fetchWithTimeout } from '@varantis/core-networking';

const CONNECTIVITY_PROBE_TIMEOUT_MS = 3000;

/** Any answer at all means online. Never rejects. */
export async function canAccessInternet(): Promise<boolean> {
  try {
    // The response is ignored, so an error status counts as online too; only a failure or the
    // timeout leads to false.
    await fetchWithTimeout(getSettings().connectivityProbeUrl, {
      method: 'HEAD',
      mode: 'no-cors',
      timeoutMs: CONNECTIVITY_PROBE_TIMEOUT_MS,
    });
    return true;
  } catch {
    return false;
  }
}
