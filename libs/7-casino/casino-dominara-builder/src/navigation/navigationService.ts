/*
 * Carries out the moves that the page machine asks for, either with the router or by setting the
 * shared view and overlay state. A game in the overlay has no route of its own, so closing it is a
 * change of state, while a game in a page has to be taken off the router's stack.
 */
import { ROUTES } from '@varantis/sportsbook-shared';
import { router } from 'expo-router';

import type { NavDestination } from '../data/topics';
import { pageOverlay$, pageView$ } from './pageView';

const DOMINARA_BUILDER_ROUTE = '/dominara-builder';

/**
 * A rewards route of "/promos" gives "/promos/varantis-rewards?view=legacy" as the legacy route.
 */
export const resolveDominaraBuilderNavOptions = (rewardsCenterRoute: string) => ({
  rewardsCenterRoute,
  legacyRewardsRoute: `${rewardsCenterRoute}/varantis-rewards?view=legacy`,
  casinoRoute: ROUTES.CASINO.path(),
  sbkRoute: ROUTES.HOME.path(),
});

type DominaraBuilderNavOptions = ReturnType<typeof resolveDominaraBuilderNavOptions>;

/**
 * The machine calls these methods by the destination's name, so a new `NavDestination` does not
 * compile until it has a method here.
 */
export type NavigationService = Record<
  NavDestination | 'openPage' | 'closePage' | 'backToMain' | 'dismissOnLogout',
  () => void
>;

type Router = Pick<typeof router, 'canDismiss' | 'back' | 'dismissTo' | 'navigate' | 'replace'>;

export function createRouterDominaraBuilderNavigationService(
  options: DominaraBuilderNavOptions,
  to: Router = router,
): NavigationService {
  const show = (view: 'main' | 'rcb-info') => pageView$.view.set(view);
  const closeOverlay = (): boolean => {
    const wasOpen = pageOverlay$.isOpen.peek();
    pageOverlay$.isOpen.set(false);
    return wasOpen;
  };
  /** In one step: a browser takes a moment to go back, and would lose an address that is set meanwhile. */
  const leaveFor = (route: string) => {
    // `closeOverlay` both closes the overlay and tells whether it was open. An overlay leaves no
    // page of the game to dismiss, so a plain `navigate` is enough.
    if (closeOverlay()) to.navigate(route);
    else if (!pageView$.isShown.peek()) to.navigate(route);
    else if (to.canDismiss()) to.dismissTo(route);
    else to.replace(route);
  };
  /** Opened by its address, the page has nothing behind it, or a page that the player never saw. */
  let isFromTile = false;
  return {
    openPage: () => {
      show('main');
      if (pageOverlay$.isOffered.peek()) {
        pageOverlay$.isOpen.set(true);
        return;
      }
      isFromTile = true;
      to.navigate(DOMINARA_BUILDER_ROUTE);
    },
    closePage: () => {
      if (closeOverlay()) return;
      if (isFromTile) to.back();
      else leaveFor(options.rewardsCenterRoute);
      isFromTile = false;
    },
    navigateToRCBInfo: () => show('rcb-info'),
    backToMain: () => show('main'),
    navigateToCasino: () => leaveFor(options.casinoRoute),
    navigateToSbk: () => leaveFor(options.sbkRoute),
    navigateToLegacyRewards: () => leaveFor(options.legacyRewardsRoute),
    navigateToRewardsCenter: () => leaveFor(options.rewardsCenterRoute),
    dismissOnLogout: () => {
      // The view is shared state that outlasts the page, and an opening by address does not pass
      // through `openPage`, so it is reset here.
      show('main');
      leaveFor(options.rewardsCenterRoute);
    },
  };
}
