/*
 * Turns presses on a leaderboard card into messages on the bus. The handlers are bound to one
 * board, so a card calls them without knowing topics or payloads, and the opt-in machine picks up
 * the two that concern joining.
 */
import type { BoardDestination } from '@varantis/casino-ui/leaderboards';
import { messageBus } from '@varantis/core-data-stream';

import type { BoardInfo } from '../api/records';
import { listBoardSelected, listCtaClicked, listTierModalOpened, optInClicked, optInDismissed } from '../topics';

/** What the presses on a board's card tell the machines, whichever design it has. */
export function pressesOf(board: BoardInfo) {
  // The store and the opt-in messages find boards by string, so an id of 12 goes out as '12'.
  const boardId = String(board.id);
  const { name: boardName, status, cta } = board;
  return {
    onSelectBoard: (destination: BoardDestination) =>
      messageBus.emit(listBoardSelected, { boardId, boardName, status, destination }),
    // Missing values become null, as the store's TierModal has them, while 0 credits stay 0.
    onOpenTier: () =>
      messageBus.emit(listTierModalOpened, {
        targetTier: board.targetTier ?? null,
        currentCredits: board.currentCredits ?? null,
        creditsNeeded: board.creditsNeeded ?? null,
      }),
    onOptIn: () => messageBus.emit(optInClicked, { boardId }),
    // Once the outcome has been shown, this takes the opt-in machine from its error state back to
    // idle.
    onOptInShown: () => messageBus.emit(optInDismissed, { boardId }),
    onCtaPress: () =>
      messageBus.emit(listCtaClicked, {
        boardId,
        boardName,
        gameId: cta?.gameId ?? null,
        collectionId: cta?.gameCollectionId ?? null,
      }),
  };
}
