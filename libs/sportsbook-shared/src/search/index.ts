export { transformSearchResponse } from './search.transformer';
export type { SearchHitView, SearchView } from './search.transformer';
export { fetchSearchResults, useSearchQuery } from './searchQueries';
export type { SearchContext, SearchParameters } from './searchQueries';
