import { casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';

/** Where an app that is a casino alone keeps the leaderboards and what they lead to. */

export { casinoLeaderboardsUrls } from '@varantis/core-buildtime-config';
export const casinoLeaderboardsBrand = () => casinoLobbyBrandConfig.brandHeader;
export const casinoLeaderboardsUnauthorizedRedirect = '/rewards';
export const casinoLeaderboardsBoardBasePath = '/casino/leaderboard';
export const casinoLeaderboardsListRoute = '/rewards/leaderboards';
export const casinoLeaderboardsCasinoRoute = '/';
export const casinoLeaderboardsCollectionRoute = (collectionId: string) =>
  `/(tabs)/(casino)/category/${encodeURIComponent(collectionId)}`;
export const casinoLeaderboardsGameRoute = (gameId: string) => `/casino/game/${encodeURIComponent(gameId)}`;

/** The second brand's boards in Michigan have a name of their own. */
export const resolveLeaderboardsJurisdictionForBrand = (brand: string, jurisdiction: string): string =>
  brand === 'Quenmark' && jurisdiction === 'mi' ? 'qmkmi' : jurisdiction;
