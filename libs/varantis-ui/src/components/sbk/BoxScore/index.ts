export { BoxScore } from './BoxScore';
export { BoxScoreCompetitorStyles, BoxScoreStyles } from './boxScoreStyles';
export { useBoxScoreCompetitorInfo, useBoxScoreLogoConfig } from './competitorInfo';
export { Pagination, type PaginationProps } from './Pagination';
export { configureTeamColorVariant, resolveLeagueForTeamLookup } from './resolveLeague';
export type { BoxScoreCompetitorData, BoxScoreEventDetails, BoxScoreProps } from './types';
