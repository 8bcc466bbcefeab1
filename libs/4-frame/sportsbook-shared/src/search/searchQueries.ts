import {
  buildSearchEndpoint,
  pathSegment,
  safeParse,
  sbApiKeys,
  SearchServiceV2SearchResponseDtoSchema,
  type SearchResponse,
} from '../api';
import { currentOddsType } from '../odds';
import { currentJurisdictionCode, getJson, useSportsbookQuery } from '../queries/sportsbookQuery';
import { transformSearchResponse } from './search.transformer';

/** The event, competition or sport to which a search is restricted. */
export interface SearchContext {
  type: string;
  id: string;
  displayName?: string;
}

export interface SearchParameters {
  query: string;
  tabId?: string;
  context?: SearchContext;
  /** The part of the app that opened the search. */
  section?: string;
}

async function fetchSearchResults(
  { query, tabId, context, section }: SearchParameters,
  jurisdictionCode: string | null | undefined,
  signal?: AbortSignal,
): Promise<SearchResponse> {
  const within = context ? `/context/${pathSegment(context.type)}/${pathSegment(context.id)}` : '';
  const tab = tabId ? `/${pathSegment(tabId)}` : '';
  const parameters = new URLSearchParams({ query, ...(section ? { section } : {}) });
  const body = await getJson(buildSearchEndpoint(jurisdictionCode, `v2${within}/tabs${tab}?${parameters}`), {
    signal,
    notOkMessage: 'Search response was not ok',
  });
  return safeParse(SearchServiceV2SearchResponseDtoSchema, body, 'SearchServiceV2SearchResponseDtoSchema');
}

/** Searches for every text that it is given: waiting for the player to stop typing is the screen's job. */
export function useSearchQuery({ skip = false, ...parameters }: SearchParameters & { skip?: boolean }) {
  // A skipped search must not show what the cache holds for its text.
  const query = skip ? '' : parameters.query;
  return useSportsbookQuery({
    queryKey: sbApiKeys.search(query, parameters.tabId, parameters.context?.id, parameters.section),
    enabled: Boolean(query),
    keepPrevious: true,
    queryFn: async ({ signal }) =>
      transformSearchResponse(
        await fetchSearchResults(parameters, currentJurisdictionCode(), signal),
        currentOddsType(),
      ),
  });
}
