/*
 * Turns a player's bet statistics into the list of places for filtering bets, then reads the count
 * and label of the current choice back from that list. Both readers take the selection first and
 * the fallback when it is null or empty. The special ids come from the pagination service, so a
 * choice made here selects the matching bets there.
 */
import { getUniverseJurisdiction, toJurisdictionDisplayName } from '@varantis/core-jurisdiction';

import type { GlobalBetStats } from '../records/bet';
import { SPECIAL_UNIVERSES } from './GlobalBetsPaginationService';

/** A place by which the player can filter their bets. */
export interface LocationOption {
  /** A universe such as "bq-ms", or one of `SPECIAL_UNIVERSES`. */
  universe: string;
  label: string;
  betCount: number;
}

const { ALL, RETAIL } = SPECIAL_UNIVERSES;
const ALL_LABEL = 'All Locations';
const RETAIL_LABEL = 'Retail Sportsbook Bets';

/** "bq-ms" is "Mississippi". */
export const universeToLabel = (universe: string): string =>
  toJurisdictionDisplayName(getUniverseJurisdiction(universe));

export function parseRegions(
  statistics: GlobalBetStats | null | undefined,
  currentUniverse?: string | null,
): LocationOption[] {
  if (!statistics?.universes) return [];
  const entries = Object.entries(statistics.universes);
  const option = (universe: string, betCount: number) => ({ universe, label: universeToLabel(universe), betCount });
  // A place with nothing but retail bets gets no row here; those bets count in the retail row.
  const places = entries.flatMap(([universe, { sportsbookBets }]) =>
    sportsbookBets?.length ? option(universe, sportsbookBets.length) : [],
  );
  // The player's current place is offered even with 0 bets.
  if (currentUniverse && !places.some(({ universe }) => universe === currentUniverse)) {
    places.push(option(currentUniverse, 0));
  }
  places.sort((one, other) => one.label.localeCompare(other.label));

  const special: LocationOption[] = [];
  // With a single place, "all" would only repeat it. Places with 3 and 2 online bets give 5 here,
  // without the retail ones.
  if (places.length > 1) special.push({ universe: ALL, label: ALL_LABEL, betCount: sumOf(places) });
  const retailBets = entries.reduce((sum, [, entry]) => sum + (entry.retailBets?.length ?? 0), 0);
  if (retailBets > 0) special.push({ universe: RETAIL, label: RETAIL_LABEL, betCount: retailBets });
  return [...special, ...places];
}

const sumOf = (options: readonly LocationOption[]) => options.reduce((sum, { betCount }) => sum + betCount, 0);

export function getCurrentBetCount(
  selected: string | null | undefined,
  fallback: string | null | undefined,
  options: readonly LocationOption[],
): number {
  const shown = selected || fallback;
  // Added up from the places, since the list has no "all" row when there is only one. Leaving out
  // both special rows keeps bets from being counted twice.
  if (shown === ALL) return sumOf(options.filter(({ universe }) => universe !== ALL && universe !== RETAIL));
  return options.find(({ universe }) => universe === shown)?.betCount ?? 0;
}

export function getSelectedLabel(
  selected: string | null | undefined,
  fallback: string | null | undefined,
  options: readonly LocationOption[],
): string {
  const shown = selected || fallback;
  // The special labels are fixed, so they show even when the list lacks their row.
  if (shown === ALL) return ALL_LABEL;
  if (shown === RETAIL) return RETAIL_LABEL;
  const option = options.find(({ universe }) => universe === shown);
  return option?.label ?? (fallback ? universeToLabel(fallback) : '');
}
