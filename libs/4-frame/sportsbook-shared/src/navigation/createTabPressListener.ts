import { router } from 'expo-router';
import { getFocusedRoute, getNestedState, type NavigationStateLike } from './navigationState';

interface TabNavigation {
  getState(): NavigationStateLike;
  dispatch(action: { type: string; target?: string }): void;
}

interface TabPressEvent {
  preventDefault(): void;
}

/**
 * A press on the tab that is already selected leads back to its first page, named `firstPage` in the tab's stack.
 * A link from another tab may have begun that stack at any other page. Goes into the `listeners` of a tab screen.
 */
export function createTabPressListener(tabRouteName: string, rootHref: string, firstPage: string) {
  return ({ navigation }: { navigation: TabNavigation }) => ({
    tabPress: (event: TabPressEvent) => {
      const tabs = navigation.getState();
      if (getFocusedRoute(tabs)?.name !== tabRouteName) return;
      const tab = tabs.routes.find((route) => route.name === tabRouteName);
      const stack = tab && getNestedState(tab);
      if (!stack) return;
      const isDeep = (stack.index ?? 0) > 0 || (!stack.key && stack.routes.length > 1);
      const isAboveFirst = stack.routes[0]?.name === firstPage;
      if (isAboveFirst && !isDeep) return;
      event.preventDefault();
      if (isDeep && !stack.key) {
        // Opened by a link and not changed since: the router has given the stack no key to aim at.
        router.dismissTo(rootHref);
        return;
      }
      // Aimed at this stack: a screen on top may hold a stack of its own, which would take it.
      if (isDeep) navigation.dispatch({ type: 'POP_TO_TOP', target: stack.key });
      if (!isAboveFirst) router.replace(rootHref);
    },
  });
}
