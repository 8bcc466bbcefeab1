import type { Href } from 'expo-router';

const DEFAULT_BASE_PATH = '/promos/leaderboard';

/** Where the pages of boards stand, read off the page of one. */
export function deriveLeaderboardBasePath(pathname: string, slug: string): string {
  const position = pathname.indexOf(`/${slug}`);
  return position > 0 ? pathname.slice(0, position) : DEFAULT_BASE_PATH;
}

export type BoardTab = 'leaderboard' | 'overview';

/** The two pages of a board that runs. */
export function tabsOf(basePath: string, slug: string, title: string) {
  const board = `${basePath}/${slug}`;
  return [
    { id: 'leaderboard', label: 'Leaderboard', href: board, name: `Leaderboard tab for ${title}` },
    { id: 'overview', label: 'Overview', href: `${board}/details`, name: `Overview tab for ${title}` },
  ] satisfies { id: BoardTab; label: string; href: Href; name: string }[];
}
