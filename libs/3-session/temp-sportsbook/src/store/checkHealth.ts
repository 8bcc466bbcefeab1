/*
 * Asks a back-end for its health and writes the outcome to the console. The environment picks the
 * origin, and the path carries the whole universe, such as abc-gpt-nj. A bad status is logged with
 * its number, and a failed or timed-out request is caught, so the caller needn't handle either.
 */
import { PAM_ORIGINS } from '@varantis/core-buildtime-config';
import { fetchWithTimeout } from '@varantis/core-networking';
import type { TempSbkEnvironment } from './namespaceRules';

/** Tells the developer whether the back-end exists. It decides nothing. */
export async function checkHealth(environment: TempSbkEnvironment, universe: string): Promise<void> {
  try {
    const url = `${PAM_ORIGINS[environment]}/regions/us/locations/${universe}/brands/vrn/sb/health`;
    const { ok, status } = await fetchWithTimeout(url);
    if (ok) console.info(`[TempSBK] ✓ Health check passed for ${universe}`);
    else console.warn(`[TempSBK] ⚠ Health check failed for ${universe} (${status}). Environment may not exist.`);
  } catch (error) {
    console.warn(
      `[TempSBK] ⚠ Health check unreachable for ${universe}:`,
      error instanceof Error ? error.message : error,
    );
  }
}
