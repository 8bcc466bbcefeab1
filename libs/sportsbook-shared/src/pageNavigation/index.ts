export { RESET_SECONDARY_TAB, useNavigationItems, useNavigationItemsWithSearchParams } from './useNavigationItems';
export type { NavigationItem, NavigationItemsState, NavigationTab, TabNavigationData } from './useNavigationItems';
