export { playerBonuses$ } from './playerBonuses';
export type { PlayerBonus } from './playerBonuses';
export { onRewardCreditBalanceChanged } from './operations';
export { rewardCreditsEligibilityBySelection$ } from './rewardCredits';
export {
  clampRcToBalance,
  deriveRewardCreditsEligibility,
  MIN_REWARD_CREDITS_TO_BET,
  sumRcAppliedToSelections,
} from './rewardCreditRules';
export { deriveBonusEligibility, deriveParlayEscalatorState } from './rules';
