/** How every request for rewards is addressed, signed, checked, timed and cached. */
export { GROWTH_SCREENS } from './constants';
export { rewardCenterQueryKeys } from './queryKeys';
export { sayFindingOut } from './sayFindingOut';
export { getExternalId, getSessionHeaders } from './requests';
export { PromoPerformanceMonitoring } from './timing';
