export { playerBonuses$ } from './playerBonuses';
export type { PlayerBonus } from './playerBonuses';
export { onRewardCreditBalanceChanged } from './operations';
export { rewardCreditsEligibilityBySelection$ } from './rewardCredits';
export {
  clampRcToBalance,
  deriveRewardCreditsEligibility,
  dollarsToRc,
  MIN_REWARD_CREDITS_TO_BET,
  rcToCentsString,
  rcToDollars,
  sumRcAppliedToSelections,
} from './rewardCreditRules';
export { deriveBonusEligibility, deriveParlayEscalatorState } from './rules';
