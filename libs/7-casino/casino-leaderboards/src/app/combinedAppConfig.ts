import { casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';

/** Where an app with both sportsbook and casino keeps the leaderboards. */

export { casinoLeaderboardsUrls } from '@varantis/core-buildtime-config';
export const casinoLeaderboardsBrand = () => casinoLobbyBrandConfig.brandHeader;
export const casinoLeaderboardsUnauthorizedRedirect = '/promos';
export const casinoLeaderboardsBoardBasePath = '/promos/leaderboard';
export const casinoLeaderboardsListRoute = '/promos/leaderboards';
