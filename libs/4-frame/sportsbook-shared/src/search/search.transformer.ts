import type { OddsType, SearchHit, SearchResponse, SportEvent } from '../api';
import { isSixPack, liveEventDetails, transformEventGroups, type MarketGroupProps } from '../markets';
import { convertEach } from '../queries/convertEach';
import { expectShape } from '../queries/sportsbookQuery';

type SearchEvent = Omit<SportEvent, 'keyMarketGroups'> & { keyMarketGroups?: MarketGroupProps[] };

/** A hit without an event keeps its place, so that the positions of the others stay true: the screen skips it. */
export type SearchHitView = Omit<SearchHit, 'event'> & { event?: SearchEvent };

export type SearchView = Omit<SearchResponse, 'hits'> & { hits: SearchHitView[] };

function transformSearchEvent(event: SportEvent, oddsType: OddsType): SearchEvent {
  // An event with a header shows its details there.
  const eventDetails = event.eventDisplay?.showEventHeader === true ? undefined : liveEventDetails(event);
  const groups = transformEventGroups(event, oddsType, (group) => ({
    showExpanderHeader: true,
    initiallyOpen: true,
    eventDetails: isSixPack(group.marketDisplayTypeId) ? eventDetails : undefined,
  }));
  return { ...event, keyMarketGroups: event.keyMarketGroups ? groups : undefined };
}

export function transformSearchResponse(response: SearchResponse, oddsType: OddsType): SearchView {
  expectShape(Array.isArray(response?.hits), 'search');
  const hits = convertEach(response.hits, 'search hit', (hit) => ({
    ...hit,
    event: hit.event ? transformSearchEvent(hit.event, oddsType) : undefined,
  }));
  return { ...response, hits };
}
