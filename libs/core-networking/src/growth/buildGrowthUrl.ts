import { getBrand, sportsbookConfig } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction, isCanadianRegion } from '@varantis/core-jurisdiction';

/** The path is appended as it stands. There are no growth services without a jurisdiction. */
export function buildGrowthUrl(path: string): string {
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  if (!code) throw new Error('[core-networking] No jurisdiction is selected, so there is no growth address');
  const country = isCanadianRegion(code) ? 'ca' : 'us';
  const brand = getBrand() === 'brockfield-nevada' ? 'bq' : 'vrn';
  return `${sportsbookConfig.nonCriticalApiUrl}regions/${country}/locations/${code}/brands/${brand}/gw/growth/${path}`;
}
