// Closed sets of values. Some hold two forms of one value, since both arrive.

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
