import { getCountry } from '@varantis/core-jurisdiction';

import type { PromoHistoryItem } from './promo';

/** How far the player's own instance of a bonus has come. */
export const PROMO_STATUSES = [
  'WAITING_DEPOSIT',
  'ACTIVATED',
  'CLAIMED',
  'WAITING_FREESPINS',
  'WAITING_TRACKING',
  'WAITING_STAKE',
  'CONCLUDED',
  'EXPIRED',
] as const;

/** What a promotion gives. The bonus engine knows further kinds, so records hold any text. */
export const BonusType = { DEPOSIT: 'DEPOSIT', CASH: 'CASH', FREESPIN: 'FREESPIN' } as const;

/** What must be reached after the opt-in: dollars wagered, or tier credits earned. */
export const PostWageringType = {
  SPORTSBOOK: 'SPORTSBOOK',
  CASINO: 'CASINO',
  CASINO_TIER_CREDITS: 'CASINO_TIER_CREDITS',
  LOSSBACK: 'LOSSBACK',
  LOSSBACK_TIER_CREDITS: 'LOSSBACK_TIER_CREDITS',
} as const;

export const PromoCategory = {
  DEPOSIT_AND_GET: 'DEPOSIT_AND_GET',
  BONUS_CASH: 'BONUS_CASH',
  BET_AND_GET: 'BET_AND_GET',
  EARN_AND_GET: 'EARN_AND_GET',
  LOSSBACK: 'LOSSBACK',
  FREESPIN: 'FREESPIN',
  STANDARD: 'STANDARD',
} as const;
export type PromoCategory = (typeof PromoCategory)[keyof typeof PromoCategory];

type MaybeText = string | null | undefined;

/** The order of the rules matters: free spins with a lossback count as free spins. */
export function getPromoCategory(bonusType: MaybeText, postWageringType: MaybeText): PromoCategory {
  if (!postWageringType && bonusType === BonusType.DEPOSIT) return PromoCategory.DEPOSIT_AND_GET;
  if (!postWageringType && bonusType === BonusType.CASH) return PromoCategory.BONUS_CASH;
  if (postWageringType === PostWageringType.SPORTSBOOK) return PromoCategory.BET_AND_GET;
  if (bonusType === BonusType.FREESPIN) return PromoCategory.FREESPIN;
  switch (postWageringType) {
    case PostWageringType.CASINO:
    case PostWageringType.CASINO_TIER_CREDITS:
      return PromoCategory.EARN_AND_GET;
    case PostWageringType.LOSSBACK:
    case PostWageringType.LOSSBACK_TIER_CREDITS:
      return PromoCategory.LOSSBACK;
    default:
      return PromoCategory.STANDARD;
  }
}

/** How a bonus ended. Used up and redeemed are the same to a player. */
export function getHistoryStatus({ cancelledBy, status }: PromoHistoryItem): string {
  if (cancelledBy) return 'CANCELLED';
  const ended = (status ?? '').toUpperCase();
  return ended === 'REDEEMED' || ended === 'DEPLETED' ? 'COMPLETED' : ended;
}

/** The country under which the casino's services keep a jurisdiction, or a part of one. */
export const resolveCountryCode = (jurisdictionCode: string): 'ca' | 'us' => getCountry(jurisdictionCode.slice(0, 2));
