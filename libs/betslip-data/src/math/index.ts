export { calculateOriginalPayoutFromOdds, computeBonusPayoutDelta } from './boosts';
export type { ProfitBoost } from './boosts';
export {
  amountText,
  centsToCurrencyString,
  dollarsToPennies,
  formatCentsTrimmingTrailingZeros,
  getCurrencySymbol,
  parseAmount,
  penniesToDollars,
  roundToCents,
} from './money';
export type { Currency } from './money';
export {
  americanToDecimalOdds,
  compareAgainstOldPrice,
  computeTotalWager,
  computeTotalWagerExcludingTax,
  decimalToAmerican,
  formatAmericanOdds,
  fractionToDecimal,
  fractionToDouble,
  getAmericanOdds,
  getDecimalOdds,
  getFractionalOdds,
  getOddsString,
  getPriceMove,
  isValidFraction,
  normalizePrice,
  payoutForOddsAmerican,
  payoutForOddsFractional,
  payoutForWager,
  reduceFraction,
  totalProposedWager,
  wagerForWinnings,
} from './odds';
export type { Odds } from './odds';
export {
  adjustedPayoutForSelectedBonus,
  applyAmountKey,
  applyModelWagerInput,
  applyWagerInput,
  calculatePayout,
  calculateWin,
  checkStakeLimits,
  cleanAmountText,
  computeWinFromPotentialReturns,
  createInitialWagerState,
  deriveWagerFromWin,
  isBelowMaxWager,
  recalculateWithNewOdds,
  resetWagerFields,
  setActiveField,
  setInputMode,
  shouldPersistWager,
} from './wager';
export type { BonusAdjustment, NumpadInputEvent, StakeLimits, WagerField, WagerState } from './wager';
