import { batch, type Observable, useValue } from '@varantis/state';
import { useState } from 'react';
import type { CompetitorEntry, TemplateState } from './types';

type Entries = readonly Pick<CompetitorEntry, 'marketIndex' | 'filterGroup'>[];

export const filterGroupOf = (entries: Entries, marketIndex: number) =>
  entries.find((entry) => entry.marketIndex === marketIndex)?.filterGroup ?? null;

/** The limit counts competitors that pass the filter, so a head-to-head market counts twice. */
export function isRowVisible(
  { activeFilter, showLimit }: Pick<TemplateState, 'activeFilter' | 'showLimit'>,
  entries: Entries,
  marketIndex: number,
  filterGroup = filterGroupOf(entries, marketIndex),
): boolean {
  if (activeFilter !== null && filterGroup !== activeFilter) return false;
  if (typeof showLimit !== 'number') return true;
  let ahead = 0;
  for (const entry of entries) {
    if (entry.marketIndex === marketIndex) break;
    if (activeFilter === null || entry.filterGroup === activeFilter) ahead += 1;
  }
  return ahead < showLimit;
}

/** For a selector: it follows these two values and no other. */
export const readVisibilityState = ($state: Observable<TemplateState>) => ({
  activeFilter: $state.activeFilter.get(),
  showLimit: $state.showLimit.get(),
});

export const useRowVisibility = (
  $state: Observable<TemplateState>,
  computedCompetitors: Entries,
  marketIndex: number,
  filterGroup?: number | null,
): boolean => useValue(() => isRowVisible(readVisibilityState($state), computedCompetitors, marketIndex, filterGroup));

/** Switches the filter. Each filter keeps the show limit that the player left it with. */
export function useFilterChange($state: Observable<TemplateState>, defaultShowLimit: TemplateState['showLimit']) {
  const [limits] = useState(() => new Map<number, TemplateState['showLimit']>());
  return (filterId: number | string) => {
    const next = typeof filterId === 'string' ? Number.parseInt(filterId, 10) : filterId;
    limits.set($state.activeFilter.peek() ?? 0, $state.showLimit.peek());
    batch(() => {
      $state.activeFilter.set(next || null);
      $state.showLimit.set(limits.get(next) ?? defaultShowLimit);
    });
  };
}
