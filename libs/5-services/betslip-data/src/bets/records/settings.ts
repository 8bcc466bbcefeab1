import { z } from 'zod';

const text = z.string().nullish();
const number = z.number().nullish();

/** The rules for bets in one state. Money is in cents, except for `betLimits`. */
export const BetConfigAPIResponseSchema = z.object({
  defaultBetLimits: z.object({ maxBet: number, maxWin: number }).nullish(),
  /** In dollars. */
  betLimits: z.object({ minStake: number, maxStake: number }).nullish(),
  /** Bets may go to a trader for review. */
  betReferralEnabled: z.boolean().nullish(),
  minTotalStake: z.int().nullish(),
  betTax: z.unknown().optional(),
  /** What to tell the player, by the class of a cash-out error. */
  cashoutMappings: z.object({ mappings: z.record(z.string(), z.string()).nullish(), defaultMessage: text }).nullish(),
  jurisdictionTooltipDescription: text,
  retailBetsTooltipDescription: text,
});

export const RewardCreditsBalanceSchema = z.object({
  rewardCreditBalance: z.number(),
  betWithRewardCreditsAllowed: z.boolean().nullish(),
  isUserBannedFromCR: z.boolean().nullish(),
});

export type BetConfigResponse = z.output<typeof BetConfigAPIResponseSchema>;
export type RewardCreditsBalance = z.output<typeof RewardCreditsBalanceSchema>;
