export { GlobalHeader } from './views/GlobalHeader';
export { GlobalHeaderStack } from './views/GlobalHeaderStack';
export { SurfaceSwitch } from './views/SurfaceSwitch';
export { PageTitleBand } from './views/PageTitleBand';
export type { HeaderLayer } from './views/types';
export { getUserInitials } from './auth/getUserInitials';
export { useGlobalHeaderAuth } from './auth/useGlobalHeaderAuth';
export { headerRewards$, tierColor$ } from './auth/tierColor';
export { CASINO_NAV_ITEMS } from './surfaces/surfaceItems';
export { useGlobalHeaderNav } from './surfaces/useGlobalHeaderNav';
export { useCasinoNavVisibility } from './surfaces/useCasinoNavVisibility';
export { useGoBack, useGuardedNavigate } from './navigation/useGuardedNavigate';
export { useLogoIcons } from './logo/useLogoIcons';
export { rgIconConfig } from './logo/rgIconConfig';
export {
  accountModalInitialPath$,
  accountModalVisible$,
  closeAccountModal,
  oddsSettingsModalVisible$,
} from './modals/modalStores';
export { HeaderModals } from './modals/HeaderModals';
export {
  closeMultiStateTransferModal,
  hideMultiStateTransferBanner,
  multiStateTransfer$,
  openMultiStateTransferModal,
  openMultiStateTransferModalFromBanner,
  showMultiStateTransferBanner,
} from './modals/multiStateTransfer';

export { pageHeaderConfig$, usePageHeaderConfigValue } from './pageHeader/pageHeaderConfig';
export { usePageHeaderConfig } from './pageHeader/usePageHeaderConfig';
export { subpageHeader, tabRootHeader } from './pageHeader/builders';
export { HOME_HEADER, UNBRANDED_PAGE_BACKGROUND } from './pageHeader/defaults';
export type { PageHeaderBackground } from './pageHeader/types';

export { isCasinoOrPromosPath } from './contentRoute/surfacePaths';
export { ROOT_OVERLAY_ROUTES } from './contentRoute/rootState';
export { useContentRoute } from './contentRoute/useContentRoute';

export {
  AUTH_PROTECTED_TAB_SEGMENTS,
  CASINO_NAV_HIDDEN_TAB_SEGMENTS,
  DETAIL_VIEW_TAB_SEGMENTS,
  isAuthBlockedDesktopRoute,
  NAV_HIDDEN_NESTED_SEGMENTS,
  NAV_HIDDEN_TAB_SEGMENTS,
  resolveHiddenTabSegments,
} from './rewardsCentre/tabSegments';
export { REWARDS_HEADER } from './rewardsCentre/rewardsHeader';
export { TIER_COLORS, TIER_ORDER } from './rewardsCentre/tiers';
export { BRAND_DISPLAY_NAMES, BRAND_REFERRAL_URLS } from './rewardsCentre/brands';
