/** What bonuses a player has, and what tiles and sheets show of them. */
export {
  BetPlacementType,
  BONUS_CAMPAIGN_REWARD_TYPES,
  BONUS_GROUP,
  BONUS_GROUPS_TYPES,
  BONUS_LABEL,
  BONUS_TILE_BORDER_RADIUS,
  BONUS_TILE_GAP,
  BONUS_TILE_HEIGHT,
  BONUS_TILE_SPACING,
  BONUS_TILE_WIDTH,
  BONUS_TYPE,
  BONUSES_BANNER_LABEL,
  getBonusesBannerLabel,
  getBonusTypeIcon,
  getBonusTypeLabel,
  labelsByBonusType,
  MAX_CAROUSEL_TILES,
  MIN_REWARD_CREDITS_FOR_REDEMPTION,
} from './bonusModel';
export type {
  BonusEventDetails,
  BonusTileEntry,
  BonusVertical,
  EligibleEventGroup,
  TransformedBonus,
} from './bonusModel';
export { buildEligibleEvents, getBonusEventDetails } from './bonusEvents';
export { rewardsOf, selectAvailablePicks, transformCasinoBonus } from './casinoBonuses';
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
export {
  BonusTokenSchema,
  CasinoBonusesResponseSchema,
  CasinoBonusSchema,
  SportsbookBonusesResponseSchema,
  SportsbookBonusSchema,
} from './records';
export type { BonusToken, BoostRung, CasinoBonus, SportsbookBonus } from './records';
export {
  BONUS_ENGINE_PATH,
  buildBonusPicksUrl,
  getBonusPicks,
  getCasinoBonuses,
  getSportsbookBonuses,
} from './requests';
export { resolveSportIcon } from './sportIcons';
export { transformBonus } from './transformBonus';
