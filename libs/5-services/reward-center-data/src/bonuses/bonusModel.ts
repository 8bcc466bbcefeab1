import type { CompetitionQualifier, SportsbookBonus } from './records';

/** The kinds of bonuses, as a bonus record names them in `type`. */
export const BONUS_TYPE = {
  BET_RESET: 'BetReset',
  CAMPAIGN_TOKEN: 'CampaignToken',
  VRN_FREE_BET: 'VrnFreeBetToken',
  DEFAULT: 'Default',
  KYO_FREE_BET: 'FreeBetToken',
  PROFIT_BOOST: 'ProfitBoostToken',
  RC_MULTIPLIER: 'RewardCreditsMultiplierToken',
  TBD: 'TBD',
  TC_MULTIPLIER: 'TierCreditsMultiplierToken',
  TIERED_PROFIT_BOOST: 'TieredProfitBoostToken',
} as const;

export const BONUS_GROUP = {
  BET_RESET: 'BetReset',
  FREE_BETS: 'FreeBetToken',
  MULTIPLIERS: 'MultiplierToken',
  PROFIT_BOOSTS: 'ProfitBoostToken',
} as const;

type ByType = Readonly<Record<string, string | undefined>>;

export const BONUS_GROUPS_TYPES: ByType = {
  [BONUS_TYPE.BET_RESET]: BONUS_GROUP.BET_RESET,
  [BONUS_TYPE.CAMPAIGN_TOKEN]: BONUS_GROUP.PROFIT_BOOSTS,
  [BONUS_TYPE.VRN_FREE_BET]: BONUS_GROUP.FREE_BETS,
  [BONUS_TYPE.KYO_FREE_BET]: BONUS_GROUP.FREE_BETS,
  [BONUS_TYPE.PROFIT_BOOST]: BONUS_GROUP.PROFIT_BOOSTS,
  [BONUS_TYPE.RC_MULTIPLIER]: BONUS_GROUP.MULTIPLIERS,
  [BONUS_TYPE.TC_MULTIPLIER]: BONUS_GROUP.MULTIPLIERS,
  [BONUS_TYPE.TIERED_PROFIT_BOOST]: BONUS_GROUP.PROFIT_BOOSTS,
};

/** For lists that name bonuses and say when they expire. */
export const labelsByBonusType = {
  betReset: 'Bet Reset',
  default: 'Bonus',
  expiringInADay: 'Expiring in 1 day',
  expiringInDays: (days: number) => `Expiring in ${days} days`,
  expiringToday: 'Expiring Today!',
  freeBet: 'Bonus Bet',
  freeBets: 'Bonus Bets',
  multiplier: 'Multiplier',
  profitBoost: 'Profit Boost',
  profitBoosts: 'Profit Boosts',
  rcMultiplier: 'Reward Credits',
  tcMultiplier: 'Tier Credits',
  tieredProfitBoost: 'Parlay Escalator Profit Boost',
  tieredProfitBoosts: 'Parlay Escalator Profit Boosts',
} as const;

/** On tiles. A bet reset has none of its own. */
const BONUS_LABEL: ByType = {
  [BONUS_TYPE.CAMPAIGN_TOKEN]: labelsByBonusType.profitBoost,
  [BONUS_TYPE.VRN_FREE_BET]: labelsByBonusType.freeBet,
  [BONUS_TYPE.KYO_FREE_BET]: labelsByBonusType.freeBet,
  [BONUS_TYPE.PROFIT_BOOST]: labelsByBonusType.profitBoost,
  [BONUS_TYPE.RC_MULTIPLIER]: 'Reward Credits Multiplier',
  [BONUS_TYPE.TC_MULTIPLIER]: 'Tier Credits Multiplier',
  [BONUS_TYPE.TIERED_PROFIT_BOOST]: 'Parlay Escalator',
};

/** After "You have a …". */
const BONUSES_BANNER_LABEL: ByType = {
  ...BONUS_LABEL,
  [BONUS_TYPE.BET_RESET]: 'Bet Reset Bonus',
  [BONUS_TYPE.TIERED_PROFIT_BOOST]: labelsByBonusType.tieredProfitBoost,
};

/** How a promotion's campaign names the bonus that it pays. */
export const BONUS_CAMPAIGN_REWARD_TYPES = {
  TIERED_PROFIT_BOOST: 'tiered-profit-boost',
  PROFIT_BOOST: 'profit-boost',
  VRN_FREE_BET: 'vrn-free-bet',
  KYO_FREE_BET: 'free-bet',
  VARANTIS_REWARDS: 'credit-reward',
  TIER_CREDITS_MULTIPLIER: 'tier-credits-multiplier',
  REWARD_CREDITS_MULTIPLIER: 'reward-credits-multiplier',
} as const;

/** Whether each bet counts by itself, or all together. */
export const BetPlacementType = { Range: 'range', Cumulative: 'cumulative' } as const;

export const BONUS_TILE_WIDTH = 164;
export const BONUS_TILE_HEIGHT = 110;
export const BONUS_TILE_BORDER_RADIUS = 8;
export const BONUS_TILE_GAP = 24;
/** In a row; a grid has the wider gap. */
export const BONUS_TILE_SPACING = 8;
export const MAX_CAROUSEL_TILES = 5;
/** The smallest balance of reward credits that can be redeemed. */
export const MIN_REWARD_CREDITS_FOR_REDEMPTION = 100;

/** The sport, competition and teams of a bonus that is for one match only, as far as it names one. */
export interface BonusEventDetails {
  /** In lower case; empty unless the bonus is for a single sport. */
  sportId: string;
  competitionName?: string;
  /** None, or the two that meet. */
  teams: string[];
}

export interface EligibleEventGroup {
  /** In lower case; "allsports" for a bonus without limits. */
  sportId: string;
  events: string[];
  competitions?: CompetitionQualifier[];
}

/** A bonus with all that its tile and its sheet show. */
export interface TransformedBonus extends SportsbookBonus {
  displayName: string;
  label: string;
  /** "$25", "30%" or "2x"; empty for a kind without an amount. */
  formattedAmount: string;
  /** Whole days, 0 once it has expired; absent when it never does. */
  daysUntilExpiration?: number;
  /** Of its kind; may be empty. */
  iconName: string;
  sportIcon: string;
  eventDetails: BonusEventDetails;
  eligibleEvents: EligibleEventGroup[];
  /** Of a casino bonus. */
  imageUrl?: string;
  /** The game that a press opens. */
  gameId?: string;
}

export type BonusVertical = 'sportsbook' | 'casino';

export type BonusTileEntry =
  | { type: 'bonus'; bonus: TransformedBonus; vertical: BonusVertical }
  | { type: 'pick-and-win'; id: string; imageUrl: string; expiresAt: string; slug: string }
  | { type: 'reward-credits'; id: 'reward-credits' }
  | { type: 'placeholder'; id: 'placeholder' };

const labelOf = (labels: ByType, { type }: SportsbookBonus) => labels[type ?? ''] ?? labelsByBonusType.default;

export const getBonusTypeLabel = (bonus: SportsbookBonus): string => labelOf(BONUS_LABEL, bonus);
export const getBonusesBannerLabel = (bonus: SportsbookBonus): string => labelOf(BONUSES_BANNER_LABEL, bonus);

const TYPE_ICONS: ByType = {
  [BONUS_TYPE.BET_RESET]: 'icon_ui_bet_reset',
  [BONUS_TYPE.VRN_FREE_BET]: 'icon_ui_dollar',
  [BONUS_TYPE.KYO_FREE_BET]: 'icon_ui_dollar',
  [BONUS_TYPE.PROFIT_BOOST]: 'icon_ui_boost',
  [BONUS_TYPE.TIERED_PROFIT_BOOST]: 'icon_ui_parlay_escalator',
};

/** Empty for a kind without one; whatever still rises with more legs is shown as an escalator. */
export const getBonusTypeIcon = ({ type, token }: SportsbookBonus): string =>
  TYPE_ICONS[type ?? ''] ?? (token?.nextBoostPercentage ? 'icon_ui_parlay_escalator' : '');
