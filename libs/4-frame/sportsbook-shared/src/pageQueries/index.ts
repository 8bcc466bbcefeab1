export {
  useGetCompetitionScheduleQuery,
  useGetEventQuery,
  useGetMarketDisplayGroupQuery,
  useLivePageQuery,
  useSportCompetitionQuery,
} from './pageQueries';
export { useScoreboardProviderQuery } from './scoreboardQueries';
export type { ScoreboardMapping } from './scoreboardQueries';
export { useOddsBoostQuery } from './useOddsBoostQuery';
