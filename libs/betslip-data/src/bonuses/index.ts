export { playerBonuses$ } from './playerBonuses';
export type { PlayerBonus } from './playerBonuses';
export {
  bonusSummary$,
  deriveWalletType,
  getTotalAppliedFreebetAmount,
  getTotalAppliedRewardCredits,
  onRewardCreditBalanceChanged,
} from './operations';
export { rewardCreditsEligibilityBySelection$, totalRcApplied$ } from './rewardCredits';
export {
  availableRewardCredits,
  clampRcToBalance,
  deriveRewardCreditsEligibility,
  DOLLARS_TO_RC_CONVERSION_RATE,
  dollarsToRc,
  hasEnoughRcForBet,
  isBetEligibleForRewardCredits,
  MAX_ODDS_FOR_RC_BET,
  MAX_RC_INPUT,
  MIN_REWARD_CREDITS_TO_BET,
  rcToCentsString,
  rcToDollars,
  sumRcAppliedToSelections,
  validateCashInputForRc,
  validateRcInput,
} from './rewardCreditRules';
export { deriveBonusEligibility, deriveParlayEscalatorState, shouldBonusPersist } from './rules';
