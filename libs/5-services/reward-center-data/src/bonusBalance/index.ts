/** The player's casino bonus money, and the word that bonuses have changed. */
export {
  invalidateBonuses,
  invalidateCasinoBonusBalance,
  useCasinoBonusBalance,
  useCasinoBonusBalanceBreakdown,
} from './bonusBalance';
export type { CasinoBonusBalance } from './bonusBalance';
