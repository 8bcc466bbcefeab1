export { initBetslipSubscriptions } from './initBetslipSubscriptions';
export { usePlayerBonusesFeed } from './playerBonuses';
export { hydrateRewardCreditsBalance, resetRewardCreditsBalance, useRewardCreditsFeed } from './rewardCreditsBalance';
