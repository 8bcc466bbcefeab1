export { CompetitionList } from './CompetitionList';
export type { CompetitionListProps } from './CompetitionList';
export { MarketsNotAvailable } from './MarketsNotAvailable';
