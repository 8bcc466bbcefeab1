import { closingAbove } from '@varantis/sportsbook-shared';
import type { Tabs } from 'expo-router/js-tabs';
import type { ComponentProps } from 'react';

type RouterOverride = NonNullable<ComponentProps<typeof Tabs>['UNSTABLE_router']>;

/**
 * `router.dismissTo` a page of another tab. The router of the tabs doesn't know that action and would do nothing:
 * here the other tab comes forward with what lay above its page closed, and the page that was left closes too.
 */
export const dismissToTab: RouterOverride = (original) => ({
  getStateForAction(state, action, options) {
    const { params, ...payload } = (action.payload ?? {}) as { name?: string; params?: object; pop?: boolean };
    const isInTabs = action.type === 'POP_TO';
    // From above the tabs it arrives as a navigation with `pop`.
    if (!isInTabs && !(action.type === 'NAVIGATE' && payload.pop)) {
      return original.getStateForAction(state, action, options);
    }
    const navigate = { ...action, type: 'NAVIGATE', payload: { ...payload, params: closingAbove(params) } };
    const routes = state.routes.map((route, index) => {
      const pages = route.state?.routes;
      if (!isInTabs || index !== state.index || route.name === payload.name || !pages || pages.length < 2) return route;
      return { ...route, state: { ...route.state, index: pages.length - 2, routes: pages.slice(0, -1) } };
    });
    const next = original.getStateForAction({ ...state, routes } as typeof state, navigate, options);
    // To the tab that was open before this one it is a step back, also in a browser's history.
    const before = state.history.at(-2)?.key;
    const isStepBack = isInTabs && before !== undefined && before === next?.routes[next.index ?? 0]?.key;
    return isStepBack ? ({ ...next, history: state.history.slice(0, -1) } as typeof next) : next;
  },
});
