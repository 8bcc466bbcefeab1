import { router } from 'expo-router';
import { INITIAL_ROUTE_NAME } from './activeTab';
import { getFocusedRoute, getNestedState, type NavigationStateLike } from './navigationState';

interface TabNavigation {
  getState(): NavigationStateLike;
  dispatch(action: { type: string; target?: string }): void;
}

interface TabPressEvent {
  preventDefault(): void;
}

/**
 * A press on the tab that is already selected leads back to the first page of its stack. Goes into
 * the `listeners` of a tab screen.
 */
export function createTabPressListener(tabRouteName: string, rootHref: string) {
  return ({ navigation }: { navigation: TabNavigation }) => ({
    tabPress: (event: TabPressEvent) => {
      const tabs = navigation.getState();
      if (getFocusedRoute(tabs)?.name !== tabRouteName) return;
      const tab = tabs.routes.find((route) => route.name === tabRouteName);
      const stack = tab && getNestedState(tab);
      if (!stack) return;
      if (!stack.key && stack.routes.length > 1) {
        // Opened by a link and not changed since: the router has given the stack no key to aim at.
        event.preventDefault();
        router.dismissTo(rootHref);
      } else if ((stack.index ?? 0) > 0) {
        event.preventDefault();
        // Aimed at this stack: a screen on top may hold a stack of its own, which would take it.
        navigation.dispatch({ type: 'POP_TO_TOP', target: stack.key });
      } else if (!stack.routes[0]?.name.endsWith(INITIAL_ROUTE_NAME)) {
        event.preventDefault();
        router.replace(rootHref);
      }
    },
  });
}
