import {
  getFocusedRoute,
  getNestedState,
  type NavigationRoute,
  type NavigationStateLike,
} from '@varantis/sportsbook-shared';
import { surfacePathFromTabsState } from './surfacePaths';

/** While one of these is focused at the root, an overlay covers the content. */
const ROOT_OVERLAY_ROUTES = ['(modal)', '(dialog)', '(modals_reward_center)', 'retail-auth'] as const;

const ROOT_WRAPPERS = ['__root', 'root'];
const MAX_WRAPPERS = 3;

/** The router puts the app's own routes inside a route of its own. */
export function unwrap(state: NavigationStateLike | undefined): NavigationStateLike | undefined {
  let current = state;
  for (let step = 0; step < MAX_WRAPPERS; step += 1) {
    const focused = current && getFocusedRoute(current);
    if (!focused?.state || !ROOT_WRAPPERS.includes(focused.name)) break;
    current = focused.state;
  }
  return current;
}

export function isRootOverlayFocused(root: NavigationStateLike | undefined): boolean {
  const state = unwrap(root);
  const focused = state && getFocusedRoute(state);
  return focused !== undefined && (ROOT_OVERLAY_ROUTES as readonly string[]).includes(focused.name);
}

function findTabsRoute(state: NavigationStateLike): NavigationRoute | undefined {
  const here = state.routes.find((route) => route.name === '(tabs)');
  if (here) return here;
  for (const route of state.routes) {
    const nested = getNestedState(route);
    const found = nested && findTabsRoute(nested);
    if (found) return found;
  }
  return undefined;
}

/** The surface that the tabs show, also while something else is in front of them. */
export function surfacePathFromRootTabs(root: NavigationStateLike | undefined): string | undefined {
  const state = unwrap(root);
  const tabs = state && findTabsRoute(state);
  const tabsState = tabs && getNestedState(tabs);
  return tabsState && surfacePathFromTabsState(tabsState);
}
