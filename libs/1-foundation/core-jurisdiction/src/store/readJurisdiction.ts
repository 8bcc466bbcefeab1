import { appOnlyDownloadUrls, availableJurisdictions, defaultJurisdiction } from '@varantis/core-buildtime-config';
import { useValue } from '@varantis/state';
import { useMemo } from 'react';
import { toJurisdictionDisplayName } from '../tables/displayNames';
import { getApiUniverse } from '../tables/rules';
import { jurisdiction$, jurisdictionSource$, peekCode } from './jurisdictionState';

/** What page tracking records as the region while none is known. */
export const NATIONAL_REGION_DISPLAY = 'National';

/** The jurisdiction whose offer is shown while none is known. */
const nationalFallbackCode = (): string =>
  defaultJurisdiction ?? (availableJurisdictions.includes('nj') ? 'nj' : (availableJurisdictions[0] ?? ''));

export function getCurrentJurisdiction(): { jurisdictionCode: string; jurisdictionDisplay: string } | null {
  const code = peekCode();
  return code ? { jurisdictionCode: code, jurisdictionDisplay: toJurisdictionDisplayName(code) } : null;
}

export function getCurrentApiUniverse(): string | null {
  const code = peekCode();
  return code ? getApiUniverse(code) : null;
}

// The hooks below promise the same record while its values stay the same: effects and queries of
// their callers depend on it.
export function useCurrentJurisdiction() {
  const jurisdictionCode = useValue(jurisdiction$.jurisdictionCode);
  const jurisdictionDisplay = useValue(jurisdiction$.jurisdictionDisplay);
  return useMemo(() => ({ jurisdictionCode, jurisdictionDisplay }), [jurisdictionCode, jurisdictionDisplay]);
}

export function useEffectiveJurisdiction() {
  const current = useCurrentJurisdiction();
  const isNational = current.jurisdictionCode === null;
  const jurisdictionCode = current.jurisdictionCode ?? nationalFallbackCode();
  const { jurisdictionDisplay } = current;
  return useMemo(
    () => ({ jurisdictionCode, isNational, jurisdictionDisplay }),
    [jurisdictionCode, isNational, jurisdictionDisplay],
  );
}

export function useApiUniverse(): string | null {
  const code = useValue(jurisdiction$.jurisdictionCode);
  return code ? getApiUniverse(code) : null;
}

export const useIsNationalMode = (): boolean => useValue(jurisdiction$.jurisdictionCode) === null;

export const useJurisdictionSource = () => useValue(jurisdictionSource$);

/** What a player may pick from, by name. Some states lead to an app of their own. */
export function getSortedJurisdictionOptions(): { code: string; label: string }[] {
  return [...availableJurisdictions, ...Object.keys(appOnlyDownloadUrls)]
    .map((code) => ({ code, label: toJurisdictionDisplayName(code) }))
    .sort((one, other) => one.label.localeCompare(other.label, 'en'));
}
