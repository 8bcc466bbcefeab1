export { initBetslipSubscriptions } from './initBetslipSubscriptions';
export { usePlayerBonusesFeed } from './playerBonuses';
export { useRewardCreditsFeed } from './rewardCreditsBalance';
