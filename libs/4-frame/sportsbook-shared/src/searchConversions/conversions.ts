/*
 * Remembers the last search hits stored for a market or an event, so that they can be read back by
 * its id. The two kinds live in separate maps of one observable. Clearing empties both together
 * and is also handed to the player scope as its reset.
 */
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

/** One search hit, as the search service wants it named when it leads to a bet. */
interface SearchConversionRecord {
  objectId: string;
  queryId: string;
  position: number;
}

type ById = Record<string, SearchConversionRecord[]>;

const searchConversions$ = observable<{ marketConversions: ById; eventConversions: ById }>({
  marketConversions: {},
  eventConversions: {},
});

export function storeMarketConversion(marketId: string, conversions: SearchConversionRecord[]): void {
  // The other ids are copied over, while an earlier list under this id is replaced, not extended.
  searchConversions$.marketConversions.set((stored) => ({ ...stored, [marketId]: conversions }));
}

export function storeEventConversion(eventId: string, conversions: SearchConversionRecord[]): void {
  searchConversions$.eventConversions.set((stored) => ({ ...stored, [eventId]: conversions }));
}

/**
 * An id with nothing stored gives an empty list, not undefined.
 */
export const getMarketConversions = (marketId: string): SearchConversionRecord[] =>
  searchConversions$.marketConversions.peek()[marketId] ?? [];

export const getEventConversions = (eventId: string): SearchConversionRecord[] =>
  searchConversions$.eventConversions.peek()[eventId] ?? [];

export function clearConversions(): void {
  searchConversions$.set({ marketConversions: {}, eventConversions: {} });
}

playerScope.register({ name: 'search conversions', reset: clearConversions });
