import { authState } from '@varantis/core-auth';
import { playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';
import { createPersistentStorage, readStoredRecord } from '@varantis/storage';
import { useEffect } from 'react';
import { z } from 'zod';

const STORAGE_KEY = 'sportsbook_recent_searches';
/** Whose they are. Missing for a guest's, which whoever logs in keeps. */
const OWNER_KEY = 'sportsbook_recent_searches_owner';
const MAX_RECENT_SEARCHES = 10;

export type RecentSearchAction = { type: 'add' | 'remove'; query: string } | { type: 'clear' };

function reduce(searches: string[], action: RecentSearchAction): string[] {
  if (action.type === 'clear') return [];
  if (action.type === 'remove') return searches.filter((entry) => entry !== action.query);
  // Every entry contains the empty text.
  if (!action.query.trim()) return searches;
  const added = action.query.toLowerCase();
  const unrelated = searches.filter((entry) => {
    const old = entry.toLowerCase();
    return !old.includes(added) && !added.includes(old);
  });
  return [action.query, ...unrelated].slice(0, MAX_RECENT_SEARCHES);
}

const storage = createPersistentStorage();
const parse = (stored: unknown) => z.array(z.string()).parse(stored).slice(0, MAX_RECENT_SEARCHES);

/** Shared, because an event opened from a search can open a second search above the first. */
const searches$ = observable<string[]>([]);

/** Reads and changes take turns, so that an early change can't overwrite a history that was not read yet. */
let queue = Promise.resolve();

const getPlayer = () => authState.user.peek()?.globalId || undefined;

function load(): void {
  queue = queue.then(async () => {
    const searches = await readStoredRecord(storage, STORAGE_KEY, parse, []);
    // A session that ended while the app was closed has left them.
    const owner = await storage.get(OWNER_KEY).catch(() => undefined);
    searches$.set(owner === undefined || owner === getPlayer() ? searches : []);
  });
}

function dispatch(action: RecentSearchAction): void {
  queue = queue.then(async () => {
    const searches = reduce(searches$.peek(), action);
    searches$.set(searches);
    const player = getPlayer();
    try {
      await (player ? storage.set(OWNER_KEY, player) : storage.remove(OWNER_KEY));
      await storage.set(STORAGE_KEY, JSON.stringify(searches));
    } catch {
      // On a full disk the list still serves this visit.
    }
  });
}

/** Newest first. No entry contains another: a longer or shorter form of a search replaces it. */
export function useRecentSearches(): [string[], (action: RecentSearchAction) => void] {
  const player = useValue(() => authState.user.get()?.globalId);
  useEffect(load, [player]);
  return [useValue(searches$), dispatch];
}

/** Called at start-up: a player may log out without having opened the search since the launch. */
export function forgetSearchesWithPlayer(): void {
  playerScope.register({ name: 'recent searches', reset: () => dispatch({ type: 'clear' }) });
}
