import {
  getFocusedRoute,
  getNestedState,
  type NavigationRoute,
  type NavigationStateLike,
} from '@varantis/sportsbook-shared';

/** In the order in which they are tried; anything else is the sportsbook, "/". */
const SURFACES = ['casino', 'promos', 'rewards'] as const;

export const isAtOrBelow = (path: string, base: string) => path === base || path.startsWith(`${base}/`);

export const isCasinoOrPromosPath = (path: string): boolean =>
  isAtOrBelow(path, '/casino') || isAtOrBelow(path, '/promos');

/** Whether a route, or what is focused inside it, lies on the branch of this name. */
function branchMatches(route: NavigationRoute, segment: string): boolean {
  if (isAtOrBelow(route.name, segment)) return true;
  if (route.path) {
    const path = route.path.startsWith('/') ? route.path : `/${route.path}`;
    if (isAtOrBelow(path, `/${segment}`)) return true;
  }
  const nested = getNestedState(route);
  const focused = nested && getFocusedRoute(nested);
  return focused !== undefined && branchMatches(focused, segment);
}

/** The surface on which a navigator's focused route lies. */
export function surfacePathFromTabsState(state: NavigationStateLike | undefined): string {
  const focused = state && getFocusedRoute(state);
  const surface = focused && SURFACES.find((segment) => branchMatches(focused, segment));
  return surface ? `/${surface}` : '/';
}

/** A real surface wins over the sportsbook, which is also what a navigator without one answers. */
export function pickChromeSurface(...candidates: (string | undefined)[]): string {
  return candidates.find((surface) => surface && surface !== '/') ?? candidates.find(Boolean) ?? '/';
}
