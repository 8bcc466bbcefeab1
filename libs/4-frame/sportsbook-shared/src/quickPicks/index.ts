export { formatPrice, transformQuickPickDto } from './quickPick.transformer';
export type { QuickPickCard, QuickPickCardLeg } from './quickPick.transformer';
export { quickPickMatchesEventIds } from './quickPickFilters';
export {
  HOMEPAGE_SPORT,
  useGetAutomatedQuickPicksQuery,
  useQuickPicksForTabQuery,
  useQuickPicksQuery,
} from './quickPickQueries';
export { useQuickPicksHubQuery } from './quickPicksHub';
