import { useGeoCompliance } from '@varantis/core-geolocation/store';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';
import { usePathname, useRouter } from 'expo-router';
import { useEffect } from 'react';
import { csa$, csaActions } from './csaStore';
import {
  canCsaHandleGeoOutOfBounds,
  shouldClearGeoCsaHandledDedupe,
  getDetectedJurisdiction,
  isVerificationPath,
} from './geoRules';

/** The page below has come to rest by then. */
const PAUSE_MS = 300;

/** The state that the player has been offered. */
const geoCsaHandledJurisdiction$ = observable<string | null>(null);
const forget = () => geoCsaHandledJurisdiction$.set(null);
playerScope.register({ name: 'offer of an account in another state', reset: forget });

/**
 * Offers a player who is in another state an account there. True while such an offer takes the place
 * of the modal about a wrong location.
 */
export function useGeoCsaBridge({ enabled }: { enabled: boolean }): boolean {
  const { state } = useGeoCompliance();
  // A new state has rules of its own, and the last check says nothing about it.
  const { jurisdictionCode } = useCurrentJurisdiction();
  const isCsaCase = useValue(() => canCsaHandleGeoOutOfBounds(state));
  const isVisible = useValue(csa$.visible);
  const path = usePathname();
  const router = useRouter();

  useEffect(() => {
    if (!isCsaCase) {
      if (shouldClearGeoCsaHandledDedupe(state)) forget();
      return undefined;
    }
    const detected = getDetectedJurisdiction(state);
    if (
      !enabled ||
      !detected ||
      isVisible ||
      geoCsaHandledJurisdiction$.peek() === detected ||
      isVerificationPath(path)
    ) {
      return undefined;
    }
    // The modal about the location goes first. In a browser its way back would close the offer as well.
    if (path.includes('geo-compliance') && router.canGoBack()) {
      router.back();
      return undefined;
    }
    const timer = setTimeout(() => {
      // Whoever else follows the player's accounts may not have been loaded yet.
      csaActions.syncCsaInfoFromAuth();
      if (csaActions.open(detected, { entryPoint: 'geocomply' })) geoCsaHandledJurisdiction$.set(detected);
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [enabled, isCsaCase, isVisible, jurisdictionCode, path, router, state]);

  return isCsaCase;
}
