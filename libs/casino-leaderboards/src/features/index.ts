/** The features by which a host shows the casino's leaderboards. */
export {
  createLeaderboardsCarouselFeature,
  createLeaderboardsCompetitionFeature,
  createLeaderboardsCompletedFeature,
  createLeaderboardsDetailsFeature,
  createLeaderboardsListFeature,
} from './features';
