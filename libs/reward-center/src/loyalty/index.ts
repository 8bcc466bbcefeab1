/** The loyalty programme's pages. */
export { Rewards, Rewards as LegacyRewardsView } from './Rewards';
export { EmbeddedPages } from './LoyaltyPage';
export { MoreInfoTile } from './MoreInfoTile';
export { VarantisRewardsUserInfo } from './MemberInfo';
export { RewardsCreditConverter, RewardsCreditConverterPage } from './RewardsCreditConverterPage';
export { RewardsOptInContent } from './RewardsOptInContent';
export { RedeemScreen, TierListScreen, VarantisRewardsScreen } from './screens';
export { TierCard } from './TierCard';
export { TierListView } from './TierListView';
export type { TierBenefits } from './tierBenefits';
export type { PendingCredits } from './pendingCredits';
