import { onSystemBack } from '@varantis/platform';
import {
  getFocusedRoute,
  getNestedState,
  type NavigationRoute,
  type NavigationStateLike,
} from '@varantis/sportsbook-shared';
import { type Href, router, useNavigationContainerRef, useSegments, useUnstableGlobalHref } from 'expo-router';
import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { unwrap } from '../contentRoute/rootState';
import { useRootState } from '../contentRoute/useRootState';

/** Where each open page was opened from, by its key, if that was a page of another tab. */
const origins = new Map<string, Href | undefined>();
let shownKey = '';

const below = (route: NavigationRoute | undefined) => {
  const state = route && getNestedState(route);
  return { route: state && getFocusedRoute(state), isFirst: !state?.index };
};

/** The tab that shows, unless something covers it, with the key of its page if that lies above another one. */
function tabOf(root: NavigationStateLike | undefined) {
  const state = unwrap(root);
  const frame = state && getFocusedRoute(state);
  const tab = frame?.name === '(tabs)' ? below(frame).route : undefined;
  const page = below(tab);
  return tab && { name: tab.name, upperPage: page.isFirst ? undefined : page.route?.key };
}

/** The page of another tab that a step back from the shown one has to lead to. */
export const originOfPage = (): Href | undefined => origins.get(shownKey);

/**
 * A competition opens in the Home tab also from the All Sports menu. The router's way back leads from there to the
 * first page of Home, where the player has not been.
 */
export function useWayBack(): void {
  const container = useNavigationContainerRef();
  const root = useRootState();
  const href = useUnstableGlobalHref();
  const segments: string[] = useSegments();
  // Several tabs have the same pages: the group tells which tab it is.
  const here = `${segments[1]?.startsWith('(') ? `/${segments[1]}` : ''}${href}`;
  const last = useRef<{ tab: string; href: Href; arrival?: { from: Href; at: Href } } | undefined>(undefined);
  useEffect(() => {
    // The live state: the address may be behind it for a moment, never ahead.
    const tab = tabOf(container.getRootState() as NavigationStateLike | undefined);
    shownKey = tab?.upperPage ?? '';
    if (!tab) return undefined;
    const before = last.current;
    // The other tab may come forward a moment before its new page is there.
    const latest = before && before.tab !== tab.name ? { from: before.href, at: here } : before?.arrival;
    // Whoever has moved on since may open the same address again, from within the tab.
    const arrival = latest?.at === here ? latest : undefined;
    last.current = { tab: tab.name, href: here, arrival };
    if (!tab.upperPage) return undefined;
    if (!origins.has(tab.upperPage)) origins.set(tab.upperPage, arrival?.from);
    const origin = origins.get(tab.upperPage);
    // A browser knows its own way back.
    if (!origin || Platform.OS === 'web') return undefined;
    const goToOrigin = () => router.dismissTo(origin);
    const stopHearingSystem = onSystemBack(goToOrigin);
    // An iPhone's swipe has taken the page away when it is heard of. Nothing else pops a page by its key.
    const stopHearingSwipe = container.addListener('__unsafe_action__', ({ data: { action } }) => {
      if (action.type === 'POP' && action.source === tab.upperPage) goToOrigin();
    });
    return () => {
      stopHearingSystem();
      stopHearingSwipe();
    };
  }, [container, root, here]);
}
