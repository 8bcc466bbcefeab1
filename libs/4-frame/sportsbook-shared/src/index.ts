export { INITIAL_ROUTE_NAME } from './navigation/activeTab';
export { ROUTES } from './navigation/routes';
export { SHARED_STACK_SCREEN_OPTIONS } from './navigation/stackScreenOptions';
export { closingAbove, getFocusedRoute, getNestedState } from './navigation/navigationState';
export type { NavigationRoute, NavigationStateLike } from './navigation/navigationState';
export { createTabPressListener } from './navigation/createTabPressListener';

export { SbApiProvider } from './api/endpoints';
export { getQueryClient, queryClient } from './queries/queryClient';
export { removeQueries } from './queries/removeQueries';

export { PageScrollView } from './page/PageScrollView';
export { useIsInSight } from './page/useIsInSight';
export { useHoldsStill } from './page/useHoldsStill';
export { useStillOrder } from './page/useStillOrder';
export { useIsDesktopWeb } from './page/useIsDesktopWeb';
export { useTryAgain } from './page/useTryAgain';
export { DesktopWebSlot, PageFooterContext } from './page/DesktopWebSlot';
export { offsetInPage, usePageScroll, useScrollportHeight } from './page/pageScroll';
export { BottomSpacer, tabBarHeight$, TabBarHeightContext, useTabBarHeight } from './page/tabBarHeight';

export { defaultPreferences, userPreferences$ } from './preferences/userPreferences';
export type { HomeDefault, OddsChangeBehavior, OddsFormat, UserPreferences } from './preferences/userPreferences';
