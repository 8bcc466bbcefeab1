/** The leaderboards' pages in this app, and what it tells them. */
export {
  BoardFromCasino,
  CompetitionRoute,
  CompletedRoute,
  DetailsRoute,
  LeaderboardsCarousel,
  LeaderboardsRedirect,
  LeaderboardsTab,
} from './screens';
