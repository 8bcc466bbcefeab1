export { RESET_SECONDARY_TAB, useNavigationItems, useNavigationItemsWithSearchParams } from './useNavigationItems';
export type { NavigationItem, NavigationItemsState, NavigationTab, TabNavigationData } from './useNavigationItems';
export { getPendingEventMeta, useViewAllHandler } from './useViewAllHandler';
export type { PendingEventMeta, ViewAllTarget, ViewAllTracking } from './useViewAllHandler';
