/*
 * Builds the sportsbook and casino leaderboard targets from one factory; they differ only in their
 * paths.
 */
import type { DeeplinkTarget } from '../types';
import { slot } from './aliases';

function leaderboardTarget(target: string, list: string, boardBase: string): DeeplinkTarget {
  return {
    target,
    params: [
      {
        canonical: 'slug',
        aliases: [slot(1), 'slugorid', 'slugOrID', 'boardid', 'boardId', 'board_id', 'board-id'],
      },
      { canonical: 'page', aliases: [] },
    ],
    resolve: (_target, params) => {
      const slug = params.get('slug');
      // Only the exact word "completed" opens that page; a missing or different value gives
      // "details". With slug "a" the casino board is "/casino/leaderboard/a/completed" or
      // "/casino/leaderboard/a/details". Without a slug, page has no effect.
      const page = params.get('page') === 'completed' ? 'completed' : 'details';
      return slug ? `/${boardBase}/${encodeURIComponent(slug)}/${page}` : list;
    },
  };
}

export const sportsbookLeaderboardTarget = leaderboardTarget(
  'promos/leaderboard',
  '/promos/leaderboards',
  'promos/leaderboard',
);

export const casinoLeaderboardTarget = leaderboardTarget(
  'rewards/leaderboard',
  '/rewards/leaderboards',
  'casino/leaderboard',
);
