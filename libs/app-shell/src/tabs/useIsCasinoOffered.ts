/*
 * Offers the casino only while its feature flag is on and the configured list includes the current
 * jurisdiction.
 */
import { casinoJurisdictions } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useCasinoFlag } from '@varantis/feature-flags';

export function useIsCasinoOffered(): boolean {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const isOn = useCasinoFlag();
  return isOn && casinoJurisdictions.includes(jurisdictionCode ?? '');
}
