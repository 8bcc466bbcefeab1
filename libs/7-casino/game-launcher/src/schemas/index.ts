/** What the casino's services answer to the launcher. */
export { ActiveBonusesResponseSchema, GameLeaderboardsResponseSchema } from '../gameMenu/services';
export { GameInfoResponseSchema } from '../guard/launchInfo';
