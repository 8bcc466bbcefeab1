/*
 * Leads the player from a board to its pages or its games, and reports those presses and the views
 * of lists and boards for analytics. A press is reported first and followed by the navigation. The
 * status of a board decides which of its pages opens, and boardPath turns that into a route.
 */
import { analyticsEventTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { type Href, router } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import type { BoardInfo } from '../api/records';

/** To the board's game, its games, or the casino. */
export function openPlay(cta: BoardInfo['cta'], boardName: string, component: string): void {
  messageBus.emit(analyticsEventTopic, {
    name: 'cta_click',
    event: { event: 'cta_click', cta_text: 'play', location: boardName.toLowerCase(), component },
  });
  const { gameId, gameCollectionId } = cta ?? {};
  // A game wins when both ids are set. An empty id counts as none, so it falls through to the next
  // choice.
  const path = gameId
    ? `/casino/game/${encodeURIComponent(gameId)}`
    : gameCollectionId
      ? `/casino/category/${encodeURIComponent(gameCollectionId)}`
      : '/casino';
  router.navigate(path as Href);
}

export type BoardPlace = 'competition' | 'details' | 'completed';

export function boardPath(boardId: string, place: BoardPlace): Href {
  const base = `/promos/leaderboard/${encodeURIComponent(boardId)}`;
  // The competition is the base path itself: board 12 is at /promos/leaderboard/12, and its
  // details at /promos/leaderboard/12/details.
  return (place === 'competition' ? base : `${base}/${place}`) as Href;
}

export function openBoard({ id, status }: Pick<BoardInfo, 'id' | 'status'>): void {
  messageBus.emit(analyticsEventTopic, {
    name: 'navigation',
    event: {
      event: 'navigation',
      varantis_screen_name: 'Casino Lobby - Rewards Center',
      menu_location: 'Rewards Center Leaderboards Collection',
      selected_quicklink: 'Leaderboards',
      component: 'Leaderboard Card',
      sub_type: 'to_leaderboard',
      quick_name: 'casino_lobby_rewards_center.leaderboards.leaderboard_card.clicked',
    },
  });
  // A player who isn't on the board yet sees the details first; ACTIVATED is what remains for the
  // competition page.
  const place = status === 'OPEN' ? 'details' : status === 'COMPLETED' ? 'completed' : 'competition';
  router.navigate(boardPath(String(id), place));
}

/** Tells that a list or a board is on show, once for each time that it opens. */
export function useTellShown(isShown: boolean, from: Record<'menu_location' | 'menu_button' | 'component', string>) {
  // Reads the latest texts without making them a dependency. Callers may build that object anew on
  // each render, and the effect would then report each time.
  const tell = useEffectEvent(() =>
    messageBus.emit(analyticsEventTopic, { name: 'navigation', event: { event: 'navigation', ...from } }),
  );
  useEffect(() => {
    if (isShown) tell();
  }, [isShown]);
}
