/*
 * Asks the platform for the advertising id and shares that one promise with later callers until
 * the cache is reset. A failed or timed-out lookup is kept as well, as an empty id, so the promise
 * never rejects.
 */
import { withTimeout } from '@varantis/platform';
import { VENDOR_TIMEOUT_MS } from '../client/vendorTimeout';
import { debugLog } from '../debug/debugLog';
import { advertisingId } from '../vendors/advertisingId';

interface AdvertisingInfo {
  id: string;
  isLimitAdTrackingEnabled: boolean;
}

let cached: Promise<AdvertisingInfo> | undefined;

async function resolve(): Promise<AdvertisingInfo> {
  let info: AdvertisingInfo;
  try {
    const id = await withTimeout(advertisingId.get(), VENDOR_TIMEOUT_MS);
    // Null means that tracking is limited: it gives id '' with the flag true.
    info = { id: id ?? '', isLimitAdTrackingEnabled: id === null };
  } catch {
    info = { id: '', isLimitAdTrackingEnabled: false };
  }
  const shown = info.id ? `${info.id.slice(0, 8)}...` : '(empty)';
  debugLog('[AdvertisingInfo] resolved:', shown, `LAT: ${info.isLimitAdTrackingEnabled}`);
  return info;
}

/** The platform is asked once, also when several ask at the same time. */
export const getAdvertisingInfo = (): Promise<AdvertisingInfo> => (cached ??= resolve());

export function resetAdvertisingInfoCache(): void {
  cached = undefined;
}
