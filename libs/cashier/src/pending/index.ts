export { PendingWithdrawalHooks, useInitializePendingWithdrawalsQuery } from './PendingWithdrawalHooks';
export { FeatureFlaggedPendingWithdrawalsBanner, PendingWithdrawalsBanner } from './PendingWithdrawalsBanner';
