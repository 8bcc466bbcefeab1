import type { BetConfigResponse } from '../records/settings';

type Rules = BetConfigResponse;

// In cents.
export const getMaxBet = ({ defaultBetLimits }: Rules): number | null => defaultBetLimits?.maxBet ?? null;
export const getMaxWin = ({ defaultBetLimits }: Rules): number | null => defaultBetLimits?.maxWin ?? null;
export const getMinTotalStake = ({ minTotalStake }: Rules): number | null => minTotalStake ?? null;

/** What the player reads about a bet that can't be cashed out now. */
export const getCashoutMessage = (errorClass: string, { cashoutMappings }: Rules): string | null =>
  cashoutMappings?.mappings?.[errorClass] ?? cashoutMappings?.defaultMessage ?? null;

export const isBetReferralEnabled = ({ betReferralEnabled }: Rules): boolean => betReferralEnabled === true;
