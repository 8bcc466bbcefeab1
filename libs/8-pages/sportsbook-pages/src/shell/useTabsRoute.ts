import { replaceEqualDeep } from '@tanstack/react-query';
import { useContentRoute } from '@varantis/global-header';
import { useSegments } from 'expo-router';
import { useState } from 'react';

/** What lies under a dialog whose own address opened the app. */
const atHome = { path: '/', competitionId: null, isLeaderboard: false };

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
  const isInTabs = segments[0] === '(tabs)';
  const [route, setRoute] = useState(isInTabs ? now : atHome);
  const next = isInTabs ? replaceEqualDeep(route, now) : route;
  if (next !== route) setRoute(next);
  return next;
}

export function competitionIdFromRoute(pathname: string, params: { competitionId?: string | string[] }): string | null {
  if (!pathname.includes('/sport/')) return null;
  return [params.competitionId].flat()[0] || null;
}
