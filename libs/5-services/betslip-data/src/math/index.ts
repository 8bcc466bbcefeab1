export { calculateOriginalPayoutFromOdds, computeBonusPayoutDelta } from './boosts';
export {
  amountText,
  centsToCurrencyString,
  dollarsToPennies,
  formatCentsTrimmingTrailingZeros,
  currencyOfUniverse,
  parseAmount,
  penniesToDollars,
  roundToCents,
} from './money';
export type { Currency } from './money';
export { computeTotalWagerExcludingTax } from './payouts';
export {
  applyAmountKey,
  applyModelWagerInput,
  calculatePayout,
  calculateWin,
  cleanAmountText,
  computeWinFromPotentialReturns,
  deriveWagerFromWin,
} from './wager';
export type { NumpadInputEvent } from './wager';
