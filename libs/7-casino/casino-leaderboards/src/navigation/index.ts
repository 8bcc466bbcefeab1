/** Where presses on leaderboards lead. */
export {
  createRouterLeaderboardsNavigationService,
  type LeaderboardsNavigationOptions,
  type LeaderboardsNavigationService,
} from './navigationService';
