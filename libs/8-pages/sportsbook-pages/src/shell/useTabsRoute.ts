import { replaceEqualDeep } from '@tanstack/react-query';
import { useContentRoute } from '@varantis/global-header';
import { useSegments } from 'expo-router';
import { useState } from 'react';

/**
 * The page inside the tabs. The content route also follows the settings and the recovery flows, which
 * are dialogs on the desktop: the frame behind them must not change.
 */
export function useTabsRoute() {
  const { path, searchParams } = useContentRoute();
  const segments: string[] = useSegments();
  const now = {
    path,
    competitionId: competitionIdFromRoute(path, searchParams),
    isLeaderboard: segments.includes('leaderboard'),
  };
  const [route, setRoute] = useState(now);
  const next = segments[0] === '(tabs)' ? replaceEqualDeep(route, now) : route;
  if (next !== route) setRoute(next);
  return next;
}

export function competitionIdFromRoute(pathname: string, params: { competitionId?: string | string[] }): string | null {
  if (!pathname.includes('/sport/')) return null;
  return [params.competitionId].flat()[0] || null;
}
