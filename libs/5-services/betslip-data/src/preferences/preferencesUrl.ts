import { getBrand, sportsbookConfig } from '@varantis/core-buildtime-config';
import { getCountry, getCurrentJurisdiction } from '@varantis/core-jurisdiction';

/** Null without a jurisdiction: the caller then sends nothing. */
export function buildUserPreferencesUrl(path: string): string | null {
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  if (!code) return null;
  // Not the address builder of the betslip: this service knows neither test universes nor further brands.
  const region = getCountry(code);
  const brand = getBrand() === 'brockfield-nevada' ? 'bq' : 'vrn';
  return `${sportsbookConfig.nonCriticalApiUrl}regions/${region}/locations/${code}/brands/${brand}/sb/user-preferences/${path}`;
}
