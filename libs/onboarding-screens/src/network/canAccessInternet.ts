/*
 * Tells online from offline by whether a small request settles before its time is up.
 */
import { getSettings } from '@varantis/core-buildtime-config';

const CONNECTIVITY_PROBE_TIMEOUT_MS = 3000;

/** Any answer at all means online. Never rejects. */
export async function canAccessInternet(): Promise<boolean> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), CONNECTIVITY_PROBE_TIMEOUT_MS);
  try {
    // Without `no-cors`, an answer from another origin lacking CORS headers would count as
    // offline.
    await fetch(getSettings().connectivityProbeUrl, { method: 'HEAD', mode: 'no-cors', signal: abort.signal });
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}
