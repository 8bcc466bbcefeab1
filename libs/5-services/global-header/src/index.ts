export { GlobalHeaderStack } from './views/GlobalHeaderStack';
export { SurfaceSwitch } from './views/SurfaceSwitch';
export { PageTitleBand } from './views/PageTitleBand';
export type { HeaderLayer } from './views/types';
export { useGlobalHeaderAuth } from './auth/useGlobalHeaderAuth';
export { headerRewards$, tierColor$ } from './playerRewards';
export { CASINO_NAV_ITEMS } from './surfaces/surfaceItems';
export { useActionButtons } from './surfaces/useActionButtons';
export { useCasinoNavVisibility } from './surfaces/useCasinoNavVisibility';
export { useGoBack, useGuardedNavigate } from './navigation/useGuardedNavigate';
export { rgIconConfig } from './logo/rgIconConfig';
export { closeAccountModal, oddsSettingsModalVisible$ } from './modals/modalStores';
export {
  closeMultiStateTransferModal,
  multiStateTransfer$,
  openMultiStateTransferModalFromBanner,
  showMultiStateTransferBanner,
} from './modals/multiStateTransfer';

export { usePageHeaderConfig } from './pageHeader/usePageHeaderConfig';
export { subpageHeader, tabRootHeader } from './pageHeader/builders';
export { HOME_HEADER, UNBRANDED_PAGE_BACKGROUND } from './pageHeader/defaults';
export type { PageHeaderBackground } from './pageHeader/types';

export { isAtOrBelow, isCasinoOrPromosPath } from './contentRoute/surfacePaths';
export { useContentRoute } from './contentRoute/useContentRoute';

export {
  AUTH_PROTECTED_TAB_SEGMENTS,
  NAV_HIDDEN_NESTED_SEGMENTS,
  resolveHiddenTabSegments,
} from './rewardsCentre/tabSegments';
export { REWARDS_HEADER } from './rewardsCentre/rewardsHeader';
export { TIER_COLORS, TIER_ORDER } from './rewardsCentre/tiers';
export { BRAND_DISPLAY_NAMES, BRAND_REFERRAL_URLS } from './rewardsCentre/brands';
