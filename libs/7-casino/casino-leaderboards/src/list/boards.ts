import { analyticsEventTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';

import { type BoardInfo, BoardStatus } from '../api/records';
import type { LeaderboardsNavigationService } from '../navigation';

/** A board that the player has joined comes first; otherwise the more important one. */
export const sortBoards = (boards: readonly BoardInfo[]): BoardInfo[] =>
  [...boards].sort((one, other) => {
    const isJoined = Number(other.status === BoardStatus.ACTIVATED) - Number(one.status === BoardStatus.ACTIVATED);
    return isJoined || other.priority - one.priority;
  });

interface CtaPress {
  event: { gameId: string | null; collectionId: string | null };
  navigationService: LeaderboardsNavigationService;
  /** The board's name, as reports have it. */
  location: string;
  component: string;
}

/** To the board's game, else to its games, else to the casino. */
export function handleCtaNavigation({ event, navigationService, location, component }: CtaPress): void {
  messageBus.emit(analyticsEventTopic, {
    name: 'cta_click',
    event: { event: 'cta_click', cta_text: 'play', location, component },
  });
  if (event.gameId) navigationService.navigateToGame(event.gameId);
  else if (event.collectionId) navigationService.navigateToCollection(event.collectionId);
  else navigationService.navigateToCasino();
}

export const reportOptInPress = (boardName: string) =>
  messageBus.emit(analyticsEventTopic, {
    name: 'cta_click',
    event: {
      event: 'cta_click',
      cta_text: 'opt in',
      location: boardName.toLowerCase(),
      component: 'leaderboard active',
    },
  });
