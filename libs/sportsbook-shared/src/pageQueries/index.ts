export {
  buildSportCompUrl,
  useGetCompetitionScheduleQuery,
  useGetEventQuery,
  useGetMarketDisplayGroupQuery,
  useLivePageQuery,
  useSportCompetitionQuery,
} from './pageQueries';
export { useScoreboardConfigQuery, useScoreboardProviderQuery } from './scoreboardQueries';
export type { ScoreboardMapping } from './scoreboardQueries';
export { useOddsBoostQuery } from './useOddsBoostQuery';
