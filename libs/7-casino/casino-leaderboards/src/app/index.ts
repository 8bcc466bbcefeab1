/** The leaderboards' pages in this app, and what it tells them. */
export * as casinoAppConfig from './casinoAppConfig';
export * as combinedAppConfig from './combinedAppConfig';
export {
  BoardFromCasino,
  CompetitionRoute,
  CompletedRoute,
  DetailsRoute,
  LeaderboardsCarousel,
  LeaderboardsRedirect,
  LeaderboardsTab,
} from './screens';
