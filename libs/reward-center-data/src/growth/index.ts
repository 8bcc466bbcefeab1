/** How every request for rewards is addressed, signed, checked, timed and cached. */
export { GROWTH_METRICS, GROWTH_SCREENS } from './constants';
export { growthApiQueryKeys, rewardCenterQueryKeys } from './queryKeys';
export { sayFindingOut } from './sayFindingOut';
export { getExternalId, getIgamSessionHeaders, getSessionHeaders } from './requests';
export { safeParse } from './safeParse';
export { PromoPerformanceMonitoring, trackGrowthTiming } from './timing';
