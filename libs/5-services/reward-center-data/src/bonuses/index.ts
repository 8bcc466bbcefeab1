/** What bonuses a player has, and what tiles and sheets show of them. */
export {
  BONUS_GROUP,
  BONUS_GROUPS_TYPES,
  BONUS_TILE_BORDER_RADIUS,
  BONUS_TILE_GAP,
  BONUS_TILE_HEIGHT,
  BONUS_TILE_SPACING,
  BONUS_TILE_WIDTH,
  getBonusesBannerLabel,
  MAX_CAROUSEL_TILES,
  MIN_REWARD_CREDITS_FOR_REDEMPTION,
} from './bonusModel';
export type { BonusTileEntry, BonusVertical, EligibleEventGroup, TransformedBonus } from './bonusModel';
export { rewardsOf, transformCasinoBonus } from './casinoBonuses';
export type { BonusPick } from './casinoBonuses';
export {
  invalidateSportsbookBonuses,
  refetchBonuses,
  useBonusPicksQuery,
  useCasinoBonusesQuery,
  useHeldPicks,
  useSportsbookBonus,
  useSportsbookBonuses,
} from './queries';
export { CasinoBonusesResponseSchema, SportsbookBonusesResponseSchema } from './records';
export type { BonusToken, BoostRung, CasinoBonus, SportsbookBonus } from './records';
export { BONUS_ENGINE_PATH } from './requests';
export { resolveSportIcon } from './sportIcons';
export { transformBonus } from './transformBonus';
