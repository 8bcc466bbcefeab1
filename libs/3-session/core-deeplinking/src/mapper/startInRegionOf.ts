import { getCurrentJurisdiction, hydratePersistedJurisdiction, parseRegionParam } from '@varantis/core-jurisdiction';
import { resolveDeeplinkJurisdiction } from './resolveDeeplinkJurisdiction';

/**
 * A device that knows no state yet takes the one in the query of the link that opened the app ("region=nj"),
 * which spares a new player the question. Whoever has a state keeps it.
 */
export async function startInRegionOf(query: string | null): Promise<void> {
  const region = parseRegionParam(new URLSearchParams(query ?? '').getAll('region'));
  if (!region) return;
  await hydratePersistedJurisdiction();
  if (!getCurrentJurisdiction()) resolveDeeplinkJurisdiction(region);
}
