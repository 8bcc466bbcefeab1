/*
 * Joins the route, the session, the theme and the betslip drawer into one memoized object for the
 * frame around the tabs. The path sets the casino and promos flags, while the segments tell the
 * bootstrap whether it may still redirect. The tab bar's height comes in through the returned
 * setter, then goes to the shared `tabBarHeight$` and into the drawer's inset.
 */
import { useAuthState } from '@varantis/core-auth';
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { isAtOrBelow, isCasinoOrPromosPath, useCasinoNavVisibility } from '@varantis/global-header';
import { tabBarHeight$, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useLiveCountQuery } from '@varantis/sportsbook-shared/sportsMenu';
import { useThemeVar } from '@varantis/ui/theme';
import { useRouter, useSegments } from 'expo-router';
import { useEffect, useMemo, useState } from 'react';
import { useBetslipDrawerInset } from './useBetslipDrawerInset';
import { useSportsbookBootstrap } from './useSportsbookBootstrap';
import { useTabsRoute } from './useTabsRoute';

function useSportsbookChrome() {
  const { jurisdictionCode } = useEffectiveJurisdiction();
  const liveCount = useLiveCountQuery(jurisdictionCode).data;
  const showCasino = useCasinoNavVisibility();
  const { path } = useTabsRoute();
  const isCasinoOrPromosRoute = isCasinoOrPromosPath(path);
  const isCasinoRoute = isAtOrBelow(path, '/casino');
  // The layout's own memo depends on this object's identity, so a fresh one per render would
  // defeat it.
  return useMemo(
    () => ({ isCasinoOrPromosRoute, isCasinoRoute, showCasino, liveCount, jurisdictionCode }),
    [isCasinoOrPromosRoute, isCasinoRoute, showCasino, liveCount, jurisdictionCode],
  );
}

export function useTabBarColors() {
  const active = String(useThemeVar('--color-fg-primary'));
  const inactive = String(useThemeVar('--color-fg-moderate'));
  const bgLayerOne = String(useThemeVar('--color-bg-layer-one'));
  const fgMinimal = String(useThemeVar('--color-fg-minimal'));
  return useMemo(() => ({ active, inactive, bgLayerOne, fgMinimal }), [active, inactive, bgLayerOne, fgMinimal]);
}

export type SportsbookLayout = ReturnType<typeof useSportsbookLayout>;

/** Starts the sportsbook and gives what its frame is drawn from: the same object until a value changes. */
export function useSportsbookLayout() {
  const chrome = useSportsbookChrome();
  const router = useRouter();
  const { isAuthenticated } = useAuthState();
  const colors = useTabBarColors();
  // The path alone is "/" on the first page of other tabs too.
  const place = useSegments().join('/');
  // With no segments the answer is undefined, not false: false would end the bootstrap's starting
  // phase, and the casino preference would no longer redirect.
  const isAtHome = place === '' ? undefined : place === '(tabs)/(home)';
  // The casino is left out because a visit there alone doesn't end the launch.
  const isElsewhere = place.startsWith('(tabs)/') && !isAtHome && !chrome.isCasinoRoute;
  useSportsbookBootstrap({ router, showCasino: chrome.showCasino, isAtHome, isElsewhere });

  const [measuredHeight, setTabBarHeight] = useState(0);
  // A height measured in the phone's layout stays in state, so desktop web has to override it with
  // 0.
  const tabBarHeight = useIsDesktopWeb() ? 0 : measuredHeight;
  useEffect(() => void tabBarHeight$.set(tabBarHeight), [tabBarHeight]);
  const { betslipTabBarHeight, handleDrawerModeChange } = useBetslipDrawerInset(tabBarHeight);

  return useMemo(
    () => ({
      ...chrome,
      isAuthenticated,
      tabBarHeight,
      setTabBarHeight,
      betslipTabBarHeight,
      handleDrawerModeChange,
      colors,
      router,
    }),
    [chrome, isAuthenticated, tabBarHeight, betslipTabBarHeight, handleDrawerModeChange, colors, router],
  );
}
