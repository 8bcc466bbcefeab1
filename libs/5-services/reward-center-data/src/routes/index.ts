/** Addresses of the rewards pages, and what those pages remember. */
export {
  rewardCenter$,
  setActivePromotionFilter,
  setActiveTabId,
  setTierColor,
  usePublishRewardsTierState,
} from './rewardCenter';
export {
  bonusDetailPath,
  createRewardRoutes,
  operatorPage,
  promoDetailPath,
  REWARD_ROUTES,
  rewardPathSegments,
  useRewardRoutes,
} from './rewardRoutes';
export type { RewardPath, RewardRoutes } from './rewardRoutes';
