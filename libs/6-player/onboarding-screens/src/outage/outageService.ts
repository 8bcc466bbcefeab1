import { fetchWithTimeout } from '@varantis/core-networking';
import { jurisdictionScope, settleWithin } from '@varantis/platform';
import { Platform } from 'react-native';
import { z } from 'zod';
import { fetchStateConfig, type OutageKind, resolveOutageConfig } from './outageConfig';
import { splashOutageConfig } from './splashOutageConfig';
import { clearOutage, splashOutageStore } from './splashOutageStore';

const ANSWER_WITHIN_MS = 4000;

const statusSchema = z.object({
  splashed: z.boolean(),
  kind: z.enum(['OUTAGE', 'UPGRADE', 'MAINTENANCE']).catch('OUTAGE'),
});

/** A phone's fetch ignores `cache`. In a browser the header would need the service's permission. */
const pastTheCache = (): RequestInit =>
  Platform.OS === 'web' ? { cache: 'no-store' } : { headers: { 'Cache-Control': 'no-cache' } };

/** Undefined when nobody can say: that changes nothing, whatever is shown. */
async function fetchStatus(region: string) {
  const url = `${splashOutageConfig.splashApiBaseUrl}/us/outage/status/${encodeURIComponent(region)}.json`;
  const response = await fetchWithTimeout(url, pastTheCache());
  return response.ok ? statusSchema.parse(await response.json()) : undefined;
}

async function readDetails(region: string, kind: OutageKind) {
  const document = await settleWithin(() => fetchStateConfig(region), ANSWER_WITHIN_MS, null);
  return document && resolveOutageConfig(document, splashOutageConfig.splashPlatform, kind);
}

async function lookAt(region: string): Promise<void> {
  const mark = jurisdictionScope.mark();
  const status = await settleWithin(() => fetchStatus(region), ANSWER_WITHIN_MS, undefined);
  // The player may have moved to another state meanwhile, which has a check of its own.
  if (!status || !jurisdictionScope.isCurrent(mark)) return;
  if (!status.splashed) {
    if (splashOutageStore.isSplashed.peek()) clearOutage();
    return;
  }

  const { kind } = status;
  const shown = splashOutageStore.peek();
  // What is on the screen stays there while the same outage is looked at again.
  const isKnown =
    shown.isSplashed && shown.region === region && shown.kind === kind && shown.details.state !== 'loading';
  const before = isKnown ? shown.details : undefined;
  if (!before) splashOutageStore.set({ isSplashed: true, region, kind, details: { state: 'loading' } });

  const config = await readDetails(region, kind);
  if (!jurisdictionScope.isCurrent(mark)) return;
  if (config) splashOutageStore.details.set({ state: 'ready', config });
  else if (!before) splashOutageStore.details.set({ state: 'missing' });
}

const running = new Map<string, { mark: number; check: Promise<void> }>();

/**
 * Finds out whether a region is down, and shows or takes away the outage screen. Never rejects;
 * calls for a region that is being looked at share that look.
 */
export function checkSplashStatus(region: string): Promise<void> {
  const known = running.get(region);
  if (known && jurisdictionScope.isCurrent(known.mark)) return known.check;
  const entry = { mark: jurisdictionScope.mark(), check: Promise.resolve() };
  entry.check = lookAt(region)
    .catch(() => {})
    .finally(() => {
      if (running.get(region) === entry) running.delete(region);
    });
  running.set(region, entry);
  return entry.check;
}

/** The gateway says that the region is down; its word is checked, since it may be out of date. */
export const handleSplashedHeader = (_value: string, region: string): Promise<void> => checkSplashStatus(region);

/** One service that is out of order is no outage: the app is taken away only once that is confirmed. */
export const handle503Fallback = (region: string): Promise<void> => checkSplashStatus(region);
