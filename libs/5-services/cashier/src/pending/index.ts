export { useInitializePendingWithdrawalsQuery } from './PendingWithdrawalHooks';
export { FeatureFlaggedPendingWithdrawalsBanner } from './PendingWithdrawalsBanner';
