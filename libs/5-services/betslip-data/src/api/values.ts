// Closed sets of values. Some hold two forms of one value, since both arrive.

export const ODDS_FORMAT_VALUES = ['american', 'decimal', 'fractional'] as const;
/**
 * "notYetSelected" is a value of its own, distinct from "default", so code can tell a player
 * without a choice from one who has the default.
 */
export const ODDS_PREFERENCE_VALUES = ['acceptAll', 'acceptAllLongerOdds', 'default', 'notYetSelected'] as const;
export const PARLAY_TYPE_VALUES = ['TBL', 'BYO', 'SGP', 'superParlay', 'teaser'] as const;
export const VIEW_TO_DISPLAY_VALUES = ['straights', 'parlays', 'teasers', 'roundRobins'] as const;
export const BETSLIP_TYPE_VALUES = ['full', 'quick'] as const;

/** "rejection": the trader refused the bet. "rejected": the player refused the trader's offer. */
export const BET_REFERRAL_STATE_VALUES = [
  'idle',
  'betReferred',
  'waitingForTraderReview',
  'inReview',
  'offerReceived',
  'offerExpired',
  'accepted',
  'rejected',
  'rejection',
  'timeout',
  'expired',
  'error',
] as const;

export const SUSPENSION_TYPE_VALUES = ['event', 'market', 'selection', 'movingLine', 'bettable', 'api', 'leg'] as const;

/**
 * Holds both "superParlay" and "superparlay". `z.enum` matches exactly, so a third spelling such
 * as "SuperParlay" fails.
 */
export const BET_TYPE_VALUES = [
  'single',
  'parlay',
  'roundRobin',
  'teaser',
  'sgp',
  'superParlay',
  'straight',
  'superparlay',
  'flex',
  'unknown',
] as const;

/**
 * `as const` keeps the literal strings, from which `z.enum` gets a union type instead of plain
 * `string`.
 */
export const CASHOUT_STATUS_VALUES = ['available', 'unavailable', 'suspended', 'partiallyAvailable'] as const;

/**
 * "cashedOut" and "cashed out" are one status, as are the two forms of injury protection; a
 * comparison has to cover both.
 */
export const BET_STATUS_VALUES = [
  'open',
  'won',
  'lost',
  'void',
  'cashedOut',
  'cashed out',
  'settled',
  'pending',
  'push',
  'cancelled',
  'injuryProtection',
  'injury_protection',
  'unknown',
] as const;

export const WAGER_TYPE_VALUES = ['cash', 'freebet', 'rewardCredits', 'bonus'] as const;
