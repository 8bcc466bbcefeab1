import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

/** One search hit, as the search service wants it named when it leads to a bet. */
interface SearchConversionRecord {
  objectId: string;
  queryId: string;
  position: number;
}

const conversionsByEvent$ = observable<Record<string, SearchConversionRecord[]>>({});

export function storeEventConversion(eventId: string, conversions: SearchConversionRecord[]): void {
  conversionsByEvent$.set((stored) => ({ ...stored, [eventId]: conversions }));
}

export const getEventConversions = (eventId: string): SearchConversionRecord[] =>
  conversionsByEvent$.peek()[eventId] ?? [];

export function clearConversions(): void {
  conversionsByEvent$.set({});
}

playerScope.register({ name: 'search conversions', reset: clearConversions });
