import { closingAbove, getFocusedRoute, getNestedState, type NavigationRoute } from '@varantis/sportsbook-shared';
import { Stack } from 'expo-router';
import type { Stack as CustomStack } from 'expo-router/js-stack';
import { cloneElement, type ComponentProps, type ReactElement } from 'react';

type Rules = NonNullable<ComponentProps<typeof CustomStack>['UNSTABLE_router']>;

const TABS = '(tabs)';
const OPENING = ['NAVIGATE', 'POP_TO', 'PUSH', 'REPLACE'];

/** Whether a route shows the page that another one, as the router reads it from an address, leads to. */
function isShowing(shown: NavigationRoute, wanted: NavigationRoute): boolean {
  if (shown.name !== wanted.name) return false;
  const shownInside = getNestedState(shown);
  const wantedInside = getNestedState(wanted);
  if (shownInside && wantedInside) return isShowing(getFocusedRoute(shownInside)!, getFocusedRoute(wantedInside)!);
  const params = { ...(shown.params as Record<string, unknown>) };
  return !wantedInside && Object.entries(wanted.params ?? {}).every(([name, value]) => params[name] === value);
}

type Addressed = Parameters<NonNullable<ReturnType<Rules>['getRehydratedState']>>[0];

/**
 * Below a page that was opened by its address, the router puts the first one of its tab, with the same parameters:
 * "Back" would lead to a home page whose address still tells of an event.
 */
const withoutLentParams = (state: Addressed): Addressed =>
  state.stale === false
    ? state
    : ({
        ...state,
        routes: state.routes.map((route, index) => ({
          ...route,
          ...(route.params === state.routes[index + 1]?.params && { params: undefined }),
          ...(route.state && { state: withoutLentParams(route.state as Addressed) }),
        })),
      } as Addressed);

let replacements = 0;

/**
 * Whatever leads from an account page, a game or a sheet to a page inside the tabs closes what lies over them and
 * opens it there. The router alone would lay a second set of tabs on top, with all that starts with them.
 */
const keepOneSetOfTabs =
  (stackRules: Rules): Rules =>
  (original) => {
    const rules = { ...original, ...stackRules(original) };
    return {
      ...rules,
      getRehydratedState: (state, options) => rules.getRehydratedState(withoutLentParams(state), options),
      getStateForAction(state, action, options) {
        const { name, params } = (action.payload ?? {}) as { name?: string; params?: object };
        const tabs = state.routes.findLast((route) => route.name === TABS);
        if (name !== TABS || !tabs || !OPENING.includes(action.type)) {
          return rules.getStateForAction(state, action, options);
        }
        const payload = { name, params: action.type === 'POP_TO' ? closingAbove(params) : params };
        const next = rules.getStateForAction(state, { ...action, type: 'POP_TO', payload }, options);
        if (!next || isShowing(tabs, { name, params })) return next;
        // Under another key the page takes the place of the closed one in the browser's history. It would take
        // that of the page below them otherwise, and "Back" would skip it.
        return { ...next, key: `${TABS}-${(replacements += 1)}` };
      },
    };
  };

/** The router's own stack takes no rules from outside, and brings its own: they are looked up in what it returns. */
const useStack = Stack as (props: ComponentProps<typeof Stack>) => ReactElement<{ UNSTABLE_router: Rules }>;

export function RootStack(props: ComponentProps<typeof Stack>) {
  const stack = useStack(props);
  return cloneElement(stack, { UNSTABLE_router: keepOneSetOfTabs(stack.props.UNSTABLE_router) });
}
