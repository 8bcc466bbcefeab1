export { initBetslipSubscriptions } from './initBetslipSubscriptions';
export { hydrateRewardCreditsBalance, resetRewardCreditsBalance } from './rewardCreditsBalance';
