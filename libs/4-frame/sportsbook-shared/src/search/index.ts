export type { SearchHitView, SearchView } from './search.transformer';
export { useSearchQuery } from './searchQueries';
export type { SearchContext, SearchParameters } from './searchQueries';
