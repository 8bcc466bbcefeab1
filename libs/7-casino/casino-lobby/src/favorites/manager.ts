import { messageBus } from '@varantis/core-data-stream';
import { type EventObject, fromCallback } from 'xstate';

import type { MachineLogger } from './machineLogger';
import type { FavoriteGame } from './schema';
import type { FavoritesService } from './service';
import { favoritesChangedTopic, favoritesEnabledTopic, favoritesGamesTopic, favoritesToggleTopic } from './topics';

interface FavoriteOperation {
  action: 'add' | 'remove';
  gameId: string;
}

/** Which hearts are full: the confirmed games, and every change since, in the order of the presses. */
export function favoriteIds(games: readonly { gameId: string }[], operations: readonly FavoriteOperation[]): string[] {
  const ids = new Set(games.map(({ gameId }) => gameId));
  for (const { action, gameId } of operations) {
    if (action === 'add') ids.add(gameId);
    else ids.delete(gameId);
  }
  return [...ids];
}

/** The last of them goes on: a long outage ends as well, and without the list there are no hearts. */
const RETRY_MS = [2000, 10_000, 60_000];

/** Keeps the favourites of one account. Changes go out one after another, and count from the press on. */
export const createFavoritesManager = (service: FavoritesService, logger: MachineLogger) =>
  fromCallback<EventObject, { accountId: string }>(({ input: { accountId } }) => {
    let games: FavoriteGame[] = [];
    let currentItem: FavoriteOperation | undefined;
    let queue: FavoriteOperation[] = [];
    /** Carried out, but not in the list yet: the list is fetched again once the queue is empty. */
    let done: FavoriteOperation[] = [];
    let isEnabled = false;
    let isStopped = false;
    let latestLoad = 0;
    let timer: ReturnType<typeof setTimeout> | undefined;

    const ids = () => favoriteIds(games, [...done, ...(currentItem ? [currentItem] : []), ...queue]);
    const publishIds = () => messageBus.emit(favoritesChangedTopic, { ids: ids() });
    const publishGames = () => messageBus.emit(favoritesGamesTopic, { games });

    async function load(attempt = 0): Promise<void> {
      clearTimeout(timer);
      const own = (latestLoad += 1);
      const isOvertaken = () => isStopped || own !== latestLoad;
      const covered = done;
      try {
        const list = await service.fetch(accountId);
        if (isOvertaken()) return;
        games = list;
        done = done.filter((operation) => !covered.includes(operation));
        publishGames();
        publishIds();
        if (!isEnabled) messageBus.emit(favoritesEnabledTopic, { enabled: true });
        isEnabled = true;
      } catch (error) {
        if (isOvertaken()) return;
        if (attempt <= RETRY_MS.length) logger.logError('FetchFailed', error, { accountId, attempt });
        timer = setTimeout(() => void load(attempt + 1), RETRY_MS[attempt] ?? RETRY_MS.at(-1));
      }
    }

    async function carryOutNext(): Promise<void> {
      currentItem = queue.shift();
      if (!currentItem) return load();
      const { action, gameId } = currentItem;
      try {
        await service[action](accountId, gameId);
        if (isStopped) return;
        done = [...done, currentItem];
      } catch (error) {
        if (isStopped) return;
        logger.logError('OperationFailed', error, { accountId, action, gameId });
      }
      currentItem = undefined;
      publishIds();
      return carryOutNext();
    }

    const publishNothing = () => {
      games = [];
      done = [];
      queue = [];
      currentItem = undefined;
      publishGames();
      publishIds();
    };
    // Both topics still hold what the last player had.
    publishNothing();
    void load();

    const unsubscribe = messageBus.on(favoritesToggleTopic, ({ gameId }) => {
      if (!isEnabled) return;
      queue.push({ action: ids().includes(gameId) ? 'remove' : 'add', gameId });
      publishIds();
      if (!currentItem) void carryOutNext();
    });

    return () => {
      isStopped = true;
      clearTimeout(timer);
      unsubscribe();
      publishNothing();
    };
  });
