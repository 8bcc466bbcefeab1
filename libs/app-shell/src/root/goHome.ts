import { ROUTES } from '@varantis/sportsbook-shared';
import type { Href } from 'expo-router';

interface HomeRouter {
  canDismiss(): boolean;
  dismissTo(href: Href): void;
  replace(href: Href): void;
}

/** A replace alone would put a second set of tabs on top of the one that lies below. */
export function goHome(router: HomeRouter): void {
  if (router.canDismiss()) router.dismissTo(ROUTES.HOME.path());
  else router.replace(ROUTES.HOME.path());
}
