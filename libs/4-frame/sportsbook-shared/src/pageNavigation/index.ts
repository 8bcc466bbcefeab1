export { useNavigationItems, useNavigationItemsWithSearchParams } from './useNavigationItems';
export type { NavigationItem, NavigationItemsState, TabNavigationData } from './useNavigationItems';
export { getPendingEventMeta, useViewAllHandler } from './useViewAllHandler';
export type { ViewAllTarget } from './useViewAllHandler';
