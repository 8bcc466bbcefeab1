import { _CASINO_STATES, getBrand } from '@varantis/core-buildtime-config';
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { useBoostedRCCapFlag } from '@varantis/feature-flags';
import { useMemo } from 'react';

import type { DominaraBuilderConfig } from './dataFeature';
import type { NavDestination } from './topics';

/** The brand as the vendor knows it. */
export function getZiqniBrand(): DominaraBuilderConfig['brand'] {
  const brand: string = getBrand();
  if (brand === 'varantis-orlenza-online') return 'vog';
  if (brand === 'quenmark-online-casino') return 'qmk';
  return brand === 'brockfield-nevada' ? 'bq' : 'vrn';
}

/** Every part of the game runs with this. It stays the same object until the state or the cap changes. */
export function useDominaraBuilderConfig(): DominaraBuilderConfig {
  const jurisdiction = useEffectiveJurisdiction()?.jurisdictionCode ?? '';
  const boostedRCCapEnabled = useBoostedRCCapFlag();
  return useMemo(
    () => ({
      // Both casino brands share one look.
      brand: ['vog', 'qmk'].includes(getZiqniBrand()) ? 'vog' : 'vrn',
      jurisdiction,
      missionConstraint: 'mission',
      subscriptionKey: 'dominara-builder-active',
      casinoJurisdictions: [..._CASINO_STATES],
      boostedRCCapEnabled,
    }),
    [jurisdiction, boostedRCCapEnabled],
  );
}

export const startPlayingDestination = (brand: DominaraBuilderConfig['brand'] | null): NavDestination =>
  brand === 'vog' || brand === 'qmk' ? 'navigateToCasino' : 'navigateToSbk';
