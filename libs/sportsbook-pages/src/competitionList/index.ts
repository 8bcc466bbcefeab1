export { TrackingSection } from '@varantis/sportsbook-shared/api';
export { CompetitionListSkeleton } from './cards';
export { CompetitionList } from './CompetitionList';
export type { CompetitionListProps } from './CompetitionList';
export { getActiveCompetitions } from './listRules';
export { MarketsNotAvailable, useSvgColors } from './MarketsNotAvailable';
