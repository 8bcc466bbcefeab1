import type { LeaderboardsNavigationService } from '../navigation';
import type { SessionEvent } from '../shared/followSession';
import { createDisplayName } from '../shared/names';
import type { keepRanking } from './keepRanking';
import { isBoardOnShow } from './listen';
import type { RankingStore, VisibleRange } from './store';

interface RankingPageOptions {
  store: RankingStore;
  navigationService: LeaderboardsNavigationService;
  boardId: string;
  ranking: ReturnType<typeof keepRanking>;
  /** For another player than before. */
  load: () => void;
}

/** What a board's live ranking and its results have in common: whom they are shown to, and how their list moves. */
export function createRankingPage({ store, navigationService, boardId, ranking, load }: RankingPageOptions) {
  /** Undefined until the session is known: nobody is sent away for its silence. */
  let playerId: string | null | undefined;

  /** Only players may read a ranking. A guest who came by a link leaves once they see this page. */
  function sendGuestAway(): void {
    if (playerId === null && isBoardOnShow(boardId)) navigationService.redirectUnauthorized();
  }

  return {
    playerId: () => playerId,
    sendGuestAway,
    logIn(player: Extract<SessionEvent, { type: 'SESSION_LOGGED_IN' }>): void {
      store.setDisplayName(createDisplayName(player.fullName) || null);
      // A session is told anew with every token.
      if (player.playerId === playerId) return;
      playerId = player.playerId;
      load();
    },
    logOut(): void {
      playerId = null;
      ranking.forgetPlayer();
      sendGuestAway();
    },
    listEvents: {
      VISIBLE_RANGE_CHANGED: {
        actions: ({ event: { start, end } }: { event: VisibleRange }) => ranking.show({ start, end }),
      },
      JUMP_TO_TOP: { actions: () => store.setScrollTarget('top') },
      JUMP_TO_PLAYER: { actions: () => store.setScrollTarget('player') },
      SCROLL_TO_INDEX_COMPLETE: { actions: () => store.setScrollTarget(null) },
      ANIMATION_COMPLETE: { actions: ranking.endAnimation },
    },
  };
}
