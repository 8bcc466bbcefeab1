/** The loyalty programme's pages. */
export { Rewards as LegacyRewardsView } from './Rewards';
export { EmbeddedPages } from './LoyaltyPage';
export { RewardsCreditConverterPage } from './RewardsCreditConverterPage';
export { RewardsOptInContent } from './RewardsOptInContent';
export { RedeemScreen, TierListScreen, VarantisRewardsScreen } from './screens';
export { TierListView } from './TierListView';
export type { TierBenefits } from './tierBenefits';
export type { PendingCredits } from './pendingCredits';
