export { forgetSearchesWithPlayer, useRecentSearches, type RecentSearchAction } from './useRecentSearches';
