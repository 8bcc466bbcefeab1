import { router } from 'expo-router';

/** Where a host keeps the leaderboards and what they lead to. */
export interface LeaderboardsNavigationOptions {
  /** The route under which each board has its pages. */
  boardBasePath?: string;
  /** Where a page that is for players sends a guest. */
  unauthorizedRedirect?: string;
  listRoute?: string;
  casinoRoute?: string;
  collectionRoute?: (collectionId: string) => string;
  gameRoute?: (gameId: string) => string;
  howToPlayRoute?: (slug: string) => string;
  /** Closes the pages above the tabs on the way to the casino, in place of opening it over them. */
  unwindToTabs?: boolean;
  /** For the carousel. */
  useTransparentSeeMore?: boolean;
  casinoHeader?: boolean;
}

export function createRouterLeaderboardsNavigationService(options: LeaderboardsNavigationOptions = {}) {
  const go = (path: string) => router.navigate(path);
  const goToTabs = (path: string) => (options.unwindToTabs ? router.dismissTo(path) : go(path));
  return {
    redirectUnauthorized: () => router.replace(options.unauthorizedRedirect ?? '/promos'),
    navigateToBoard(boardId: string, destination: string): void {
      const board = `${options.boardBasePath ?? '/casino/leaderboard'}/${boardId}`;
      if (destination === 'competition') go(board);
      else go(`${board}/${destination === 'completed' ? 'completed' : 'details'}`);
    },
    navigateToCollection: (collectionId: string) =>
      goToTabs(options.collectionRoute?.(collectionId) ?? `/casino/category/${collectionId}`),
    navigateToGame: (gameId: string) => go(options.gameRoute?.(gameId) ?? `/casino/game/${gameId}`),
    navigateToCasino: () => goToTabs(options.casinoRoute ?? '/casino'),
    navigateToList: () => go(options.listRoute ?? '/promos/leaderboards'),
    navigateToHowToPlay: (slug: string) =>
      go(options.howToPlayRoute?.(slug) ?? `/promos/casino/promo/static/${encodeURIComponent(slug)}`),
  };
}

export type LeaderboardsNavigationService = ReturnType<typeof createRouterLeaderboardsNavigationService>;
