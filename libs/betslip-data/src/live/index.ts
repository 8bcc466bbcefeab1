export { initBetslipSubscriptions } from './initBetslipSubscriptions';
export { hydrateRewardCreditsBalance, resetRewardCreditsBalance, useRewardCreditsFeed } from './rewardCreditsBalance';
