import { availableJurisdictions } from '@varantis/core-buildtime-config';
import { applyJurisdictionFromUrl, getCurrentJurisdiction, parseRegionParam } from '@varantis/core-jurisdiction';
import {
  beginAttributionCapture,
  captureGlobalParams,
  captureMarketingParams,
  getGlobalParams,
  hydrateGlobalParams,
  type RouteParams,
} from '@varantis/sign-up-journey/attribution';
import { useGlobalSearchParams } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

function goToRegion(value: RouteParams[string]): void {
  const region = parseRegionParam(value);
  if (!region || !availableJurisdictions.includes(region)) return;
  if (region !== getCurrentJurisdiction()?.jurisdictionCode) applyJurisdictionFromUrl(region);
}

/**
 * What the link brought, or an earlier one that is kept on the device. Null until both are read. For visitors
 * alone: a link that names another state would change it under the session of a player.
 */
export function useEntryParams(isVisitor: boolean): ReturnType<typeof getGlobalParams> | null {
  const params = useGlobalSearchParams();
  const [known, setKnown] = useState<ReturnType<typeof getGlobalParams> | null>(null);
  // The router gives a new record at each render.
  const key = JSON.stringify(params);
  /** Going back to a step brings up its address again, but the player may have chosen another state or code since. */
  const taken = useRef(new Set<string>());

  useEffect(() => {
    if (!isVisitor) return undefined;
    let isLatest = true;
    if (!taken.current.has(key)) {
      taken.current.add(key);
      const given = JSON.parse(key) as RouteParams;
      beginAttributionCapture();
      captureGlobalParams(given)?.catch(() => {});
      captureMarketingParams(given);
      goToRegion(given.region);
    }
    hydrateGlobalParams()
      .catch(() => {})
      .finally(() => isLatest && setKnown(getGlobalParams()));
    return () => {
      isLatest = false;
    };
  }, [isVisitor, key]);
  return known;
}
