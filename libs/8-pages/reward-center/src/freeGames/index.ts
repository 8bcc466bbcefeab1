/** Free prediction games of an outside vendor, over the app's own pages. */
export {
  DailySwingGameRoute,
  FreeToPlayGameScreen,
  GamesLayout,
  Low6GameRoute,
  SpinToWinGameRoute,
} from './gameRoutes';
