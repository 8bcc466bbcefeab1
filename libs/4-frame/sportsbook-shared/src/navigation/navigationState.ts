/** What the app reads of a navigator's state, whether the router has completed it yet or not. */
export interface NavigationStateLike {
  key?: string;
  /** Absent while the router has only read an address: the first route then counts as focused. */
  index?: number;
  routes: readonly NavigationRoute[];
}

export interface NavigationRoute {
  key?: string;
  name: string;
  path?: string;
  params?: unknown;
  state?: NavigationStateLike;
}

export const getFocusedRoute = (state: NavigationStateLike): NavigationRoute | undefined =>
  state.routes[state.index ?? 0];

/**
 * The state nested in a route. A navigator that was opened at one of its screens writes no state
 * before something changes in it; until then the router keeps that screen in the route's params.
 */
export function getNestedState(route: NavigationRoute): NavigationStateLike | undefined {
  if (route.state) return route.state;
  const opened = route.params as { screen?: unknown; params?: unknown; path?: string } | undefined;
  if (typeof opened?.screen !== 'string') return undefined;
  return { routes: [{ name: opened.screen, params: opened.params, path: opened.path }] };
}

export function getDeepestRoute(state: NavigationStateLike | undefined): NavigationRoute | null {
  if (!state) return null;
  const route = getFocusedRoute(state);
  const nested = route && getNestedState(route);
  return nested ? getDeepestRoute(nested) : (route ?? null);
}

/**
 * Parameters that have the navigator inside a route close what lies above the page they name. It reads "pop" by name,
 * and a property that isn't listed stays out of the address, which every listed one becomes a part of.
 */
export const closingAbove = (params?: object): object => Object.defineProperty({ ...params }, 'pop', { value: true });
