/** The pages of one competition. */
export { BoardFromCasino } from './BoardFromCasino';
export { CompetitionScreen, CompletedScreen } from './CompetitionScreen';
export { DetailsScreen } from './DetailsScreen';
